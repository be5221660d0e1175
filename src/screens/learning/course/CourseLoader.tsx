/*
 * Shows the waiting state of a course. The store decides between the plain spinner and a per cent
 * sign built from two rings and a bar. One shared value, phase, runs between 0 and 1 without end,
 * and both the rings and the bar derive their position from it, so they can't drift apart. A quote
 * is drawn at random beneath the sign.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';

import { Loader } from '@/components/query/Loader';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { buildSettings } from '@/platform/buildValues';
import { useAppSelector } from '@/state/store';

/**
 * Used when the build settings supply no quotes of their own.
 */
const QUOTES = [
  'Small amounts, saved every month, grow into large ones.',
  'Compound interest is slow at first and then very fast.',
  'Pay yourself first; spend what is left.',
  'Patience is the cheapest edge an investor has.',
  'Know what you own, and why you own it.',
  'Good things take a moment. Your course is on its way.',
  'Almost there. Setting out your lessons.',
  'Finish a module and watch your name climb the leaderboard.',
  'Something live is coming up: have a look at the events.',
  "Not sure where to begin? See the community's fund picks.",
];

/**
 * Build-specific quotes arrive as one string with | between them, so a quote can't contain that
 * character. Math.random stays below 1, so the index stays in range: with ten quotes, 0.97 gives
 * 9, the last one.
 */
function pickQuote() {
  const quotes = buildSettings.courseLoaderQuotes ? buildSettings.courseLoaderQuotes.split('|') : QUOTES;
  return quotes[Math.floor(Math.random() * quotes.length)];
}

/**
 * Sizes and positions are in canvas units. The scale in the styles shrinks 131 to 100, about 0.76,
 * but a transform leaves the layout box at 131 by 109.
 */
const CANVAS = { width: 131, height: 109 };
const DOT = 33;
const STROKE = 83;
const TRAVEL = 20;

/**
 * At phase 0 a direction of 1 puts the dot 20 below the middle and -1 puts it 20 above; at phase 1
 * they have swapped. x is the dot's centre, so 47.5 gives a left edge of 31.
 */
function Dot({ x, direction, phase }: { x: number; direction: 1 | -1; phase: SharedValue<number> }) {
  const motion = useAnimatedStyle(() => ({
    transform: [{ translateY: direction * interpolate(phase.get(), [0, 1], [TRAVEL, -TRAVEL]) }],
  }));
  return <Animated.View style={[styles.dot, { left: x - DOT / 2 }, motion]} />;
}

/** A per cent sign that flips back and forth. */
function PercentLoader() {
  // Passing the function itself makes React call it on mount only, so the quote doesn't change on
  // a re-render.
  const [quote] = useState(pickQuote);
  const phase = useSharedValue(0);
  useEffect(() => {
    // Each move rests 200 ms and then runs for 1000 ms, so a full cycle takes 2.4 seconds.
    const move = (to: number) =>
      withDelay(200, withTiming(to, { duration: 1000, easing: Easing.bezier(0, 0, 0.58, 1) }));
    // -1 repeats without end. The sequence finishes at 0, where it began, so the restart shows no
    // jump.
    phase.set(withRepeat(withSequence(move(1), move(0)), -1));
    // An endless animation doesn't finish by itself, so it has to be cancelled on unmount.
    return () => cancelAnimation(phase);
  }, [phase]);
  // Turns from 135 degrees, the slant of a normal %, to 45 degrees, its mirror image. This matches
  // the dots: at phase 0 the left one is up and the right one down.
  const turn = useAnimatedStyle(() => ({ transform: [{ rotate: `${135 - 90 * phase.get()}deg` }] }));

  return (
    <View style={styles.page}>
      <View accessible role="progressbar" aria-label="Loading" style={styles.canvas}>
        <Animated.View style={[styles.stroke, turn]} />
        <Dot x={47.5} direction={-1} phase={phase} />
        <Dot x={84.5} direction={1} phase={phase} />
      </View>
      <Text style={styles.quote}>{quote}</Text>
    </View>
  );
}

/** The spinner, or an animation with a quote in the one community that has it. */
export function CourseLoader() {
  const isAnimated = useAppSelector((state) => state.community.isForZireda);
  return isAnimated ? <PercentLoader /> : <Loader />;
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 8, paddingBottom: 60 },
  canvas: { ...CANVAS, transform: [{ scale: 100 / CANVAS.width }] },
  dot: {
    position: 'absolute',
    top: 54.5 - DOT / 2,
    width: DOT,
    height: DOT,
    borderWidth: 6,
    borderRadius: DOT / 2,
    borderColor: palette.black,
    backgroundColor: palette.pureWhite,
  },
  stroke: {
    position: 'absolute',
    top: 53,
    left: 64.5 - STROKE / 2,
    width: STROKE,
    height: 5,
    borderRadius: 2.5,
    backgroundColor: palette.black,
  },
  quote: { marginHorizontal: 50, fontSize: 16, lineHeight: 24, textAlign: 'center', color: palette.darkgray },
});
