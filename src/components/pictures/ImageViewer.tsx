import { use, useEffect, useEffectEvent, useState } from 'react';
import { ActivityIndicator, Keyboard, PixelRatio, StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  FadeIn,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { palette } from '@/config/palette';
import { followMouseAndKeys } from '@/platform/mouseAndKeys';
import { isBrowser } from '@/platform/os';

import { adjustable } from '../adjustable';
import { IconButton } from '../buttons/IconButton';
import { useLayer, WindowInsets } from '../overlays/layers';
import { Portal } from '../overlays/Portal';
import { useWindowHeight, useWindowWidth } from '../sizes';
import { Text } from '../text/Text';
import { Image } from './Image';

type Props = {
  /** Image URLs. */
  pictures: string[];
  /** Index of the initial image. */
  start?: number;
  onClose: () => void;
};

const MOST_ZOOM = 5;
const TAP_ZOOM = 2.5;
const WHEEL_TO_DOUBLE = 300;
/** Seconds of momentum added to a swipe after release. */
const SWING = 0.2;

/**
 * As in a phone's photo of 12 megapixels, which has up to 12.6, or zooming would draw it anew. Larger copies could end the
 * app on a phone with little memory.
 */
const MOST_PIXELS = 4096 * 3072;

/**
 * Covers the picture with a sharper copy. Phones shrink pictures to the size of their view (expo-image 58.0.19), so this
 * one has a large view that is drawn smaller.
 */
function SharpPicture({ uri, shape }: { uri: string; shape: number }) {
  const [width, height] = [useWindowWidth(), useWindowHeight()];
  const shownWidth = PixelRatio.get() * Math.min(width, height * shape);
  const scale = Math.min(MOST_ZOOM, Math.sqrt(MOST_PIXELS * shape) / shownWidth);
  const size = `${100 * scale}%` as const;
  return (
    <Image
      source={uri}
      contentFit="contain"
      pointerEvents="none"
      style={{ position: 'absolute', width: size, height: size, transform: [{ scale: 1 / scale }] }}
    />
  );
}

type PictureProps = { uri: string; isZoomed: boolean };

function Picture({ uri, isZoomed }: PictureProps) {
  const [isLoading, setIsLoading] = useState(true);
  /** Width by height. */
  const [shape, setShape] = useState<number>();
  return (
    <>
      {isLoading && <ActivityIndicator accessibilityLabel="Loading" size="large" color={palette.pureWhite} />}
      <Image
        source={uri}
        contentFit="contain"
        transition={150}
        pointerEvents="none"
        onLoad={({ source }) => setShape(source.width / source.height)}
        onLoadEnd={() => setIsLoading(false)}
        style={StyleSheet.absoluteFill}
      />
      {isZoomed && !!shape && !isBrowser && <SharpPicture uri={uri} shape={shape} />}
    </>
  );
}

const within = (value: number, most: number) => {
  'worklet';
  return Math.min(most, Math.max(-most, value));
};

/** A full-screen image viewer: swipe to page, double tap or pinch to zoom. Visible while mounted. */
export default function ImageViewer({ pictures, start = 0, onClose }: Props) {
  useLayer(true, onClose);
  useEffect(() => Keyboard.dismiss(), []);
  const { top, bottom } = use(WindowInsets);
  const [shown, setShown] = useState(start);
  const [width, height] = [useWindowWidth(), useWindowHeight()];
  /** The offset of the pictures, in windows. */
  const strip = useSharedValue(-start);
  const zoom = useSharedValue({ scale: 1, x: 0, y: 0 });
  const before = useSharedValue({ scale: 1, x: 0, y: 0 });

  const [zoomed, setZoomed] = useState<number>();
  useAnimatedReaction(
    () => zoom.get().scale > 1,
    (isLarge, wasLarge) => {
      if (isLarge !== wasLarge) scheduleOnRN(setZoomed, isLarge ? shown : undefined);
    },
  );

  const turnTo = (page: number) => {
    'worklet';
    const next = Math.min(pictures.length - 1, Math.max(0, page));
    strip.set(withTiming(-next, { duration: 200 }));
    if (next === shown) return;
    zoom.set({ scale: 1, x: 0, y: 0 });
    scheduleOnRN(setShown, next);
  };

  /** Clamps the offset to the image's edges at this scale. */
  const place = (scale: number, x: number, y: number) => {
    'worklet';
    return { scale, x: within(x, (width * (scale - 1)) / 2), y: within(y, (height * (scale - 1)) / 2) };
  };

  /** Zooms while keeping the point under the fingers fixed. */
  const zoomAbout = (fingerX: number, fingerY: number, wanted: number) => {
    'worklet';
    const { scale, x, y } = before.get();
    const next = Math.min(MOST_ZOOM, Math.max(1, wanted));
    const [fromX, fromY] = [fingerX - width / 2, fingerY - height / 2];
    return place(next, fromX - ((fromX - x) * next) / scale, fromY - ((fromY - y) * next) / scale);
  };

  const remember = () => {
    'worklet';
    before.set(zoom.get());
  };

  const doubleTap = Gesture.Tap()
    .numberOfTaps(2)
    .onEnd((tap) => {
      remember();
      zoom.set(withTiming(zoomAbout(tap.x, tap.y, before.get().scale > 1 ? 1 : TAP_ZOOM), { duration: 200 }));
    });
  const pinch = Gesture.Pinch()
    .onStart(remember)
    .onUpdate(({ focalX, focalY, scale }) => zoom.set(zoomAbout(focalX, focalY, before.get().scale * scale)));
  const drag = Gesture.Pan()
    .maxPointers(1)
    .onStart(remember)
    .onUpdate(({ translationX, translationY }) => {
      const { scale, x, y } = before.get();
      if (scale > 1) zoom.set(place(scale, x + translationX, y + translationY));
      else strip.set(translationX / width - shown);
    })
    .onEnd(({ translationX, velocityX }) => {
      if (before.get().scale > 1) return;
      const side = Math.sign(translationX);
      const way = side * (translationX + velocityX * SWING);
      turnTo(way > width / 3 ? shown - side : shown);
    });

  const onWheel = useEffectEvent((distance: number, x: number, y: number) => {
    remember();
    zoom.set(zoomAbout(x, y, before.get().scale * 2 ** (-distance / WHEEL_TO_DOUBLE)));
  });
  const onArrow = useEffectEvent((side: number) => turnTo(shown + side));
  useEffect(() => followMouseAndKeys({ onWheel, onArrow }), []);

  const stripStyle = useAnimatedStyle(() => ({ transform: [{ translateX: strip.get() * width }] }));
  const zoomStyle = useAnimatedStyle(() => {
    const { scale, x, y } = zoom.get();
    return { transform: [{ translateX: x }, { translateY: y }, { scale }] };
  });

  return (
    <Portal>
      <Animated.View
        entering={FadeIn.duration(150)}
        role="dialog"
        aria-label="Pictures"
        accessibilityViewIsModal
        onAccessibilityEscape={onClose}
        style={styles.screen}
      >
        <GestureDetector gesture={Gesture.Simultaneous(doubleTap, pinch, drag)}>
          <View
            {...adjustable(`Picture ${shown + 1} of ${pictures.length}`, (sign) => turnTo(shown + sign))}
            style={styles.fill}
          >
            <Animated.View style={[styles.fill, stripStyle]}>
              {pictures.map(
                (uri, page) =>
                  Math.abs(page - shown) < 2 && (
                    <Animated.View
                      key={page}
                      style={[styles.page, { left: `${100 * page}%` }, page === shown && zoomStyle]}
                    >
                      <Picture uri={uri} isZoomed={page === zoomed} />
                    </Animated.View>
                  ),
              )}
            </Animated.View>
          </View>
        </GestureDetector>
        <IconButton
          icon="close"
          label="Close"
          color={palette.pureWhite}
          onPress={onClose}
          style={[styles.close, { top: top + 12 }]}
        />
        {pictures.length > 1 && (
          <View pointerEvents="none" style={[styles.foot, { bottom: bottom + 16 }]}>
            <Text style={styles.count}>{`${shown + 1} / ${pictures.length}`}</Text>
          </View>
        )}
      </Animated.View>
    </Portal>
  );
}

const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, overflow: 'hidden', backgroundColor: 'rgba(0, 0, 0, 0.8)' },
  fill: { flex: 1 },
  page: { position: 'absolute', top: 0, bottom: 0, width: '100%', alignItems: 'center', justifyContent: 'center' },
  close: { position: 'absolute', right: 12, borderRadius: 22, backgroundColor: 'rgba(0, 0, 0, 0.6)' },
  foot: { position: 'absolute', alignSelf: 'center', borderRadius: 16, backgroundColor: 'rgba(0, 0, 0, 0.6)' },
  count: { paddingHorizontal: 16, paddingVertical: 8, fontSize: 16, color: palette.pureWhite },
});
