/*
 * Draws one lesson of the path: a pill, a progress ring around a badge or a check mark, the title,
 * and optional buttons for a file and a call. Everything it shows comes from the step worked out
 * by the path rules and from the journey kind. It keeps no state and passes each press to its
 * parent, which decides what is allowed. The buttons stand beside the main touchable, not inside
 * it, so each can be pressed on its own.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';

import type { CourseModule } from '@/api/account/courses';
import { Touchable } from '@/components/buttons/Touchable';
import { CircularProgress } from '@/components/forms/CircularProgress';
import type { IconName } from '@/components/icons';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';

import { BadgePicture } from '../pictures';
import type { JourneyKind } from './kinds';
import type { Step } from './pathRules';

/**
 * LessonPath adds this height to its offsets for arrows and info boxes, so the pill must keep it
 * even when it is empty.
 */
export const PILL_HEIGHT = 28;
/**
 * The ring's stroke. The discs inside subtract it on both sides: a ring of 100 leaves a disc of
 * 80, and the innermost one measures 70.
 */
const RING = 10;

/**
 * Half the size as radius turns the square into a circle.
 */
const disc = (size: number) => ({ width: size, height: size, borderRadius: size / 2 });

type ButtonProps = { icon: IconName; label: string; color: string; background: string; onPress: () => void };

const LessonButton = ({ icon, label, color, background, onPress }: ButtonProps) => (
  <Touchable label={label} onPress={onPress} style={styles.target}>
    <View style={[styles.button, { backgroundColor: background }]}>
      <Ionicons name={icon} size={15} color={color} />
      <Text style={[textStyles.caption, { color }]}>{label}</Text>
    </View>
  </Touchable>
);

type Props = {
  /**
   * Carries the lesson along with its state; the cell does not work out progress or locking
   * itself.
   */
  step: Step;
  kind: JourneyKind;
  badge: CourseModule['badges'];
  /** The ring's diameter. */
  size: number;
  /**
   * Called for locked lessons too, so that the parent can explain why they don't open.
   */
  onPress: () => void;
  /**
   * The download and the call have their own callbacks, because one lesson can offer a video, a
   * file and a call at once.
   */
  onDownload: () => void;
  onTalk: () => void;
};

export function LessonCell({ step, kind, badge, size, onPress, onDownload, onTalk }: Props) {
  const { lesson, isCompleted, isNext, isCurrent, isLocked, percent, pill } = step;
  const { title = '' } = lesson;
  // Completed wins over locked in the spoken label. The ring and the icons are hidden from screen
  // readers, so this suffix is what tells them the state.
  const state = isCompleted ? ', completed' : isLocked ? ', locked' : '';
  // The pill's box is rendered even without a text, which keeps the rings of a row at the same
  // height. The ring sits in a disc 8 larger, which turns gold for the next lesson and so leaves a
  // border of 4. The badge becomes active as soon as percent is above 0, and a completed lesson
  // shows the check mark in its place.
  return (
    <>
      <Touchable label={title + state} accessibilityHint={pill} onPress={onPress} style={styles.cell}>
        <View style={[styles.pill, pill && { backgroundColor: isNext ? palette.bgGold : palette.greenBase3 }]}>
          {pill && (
            <Text numberOfLines={1} style={styles.pillText}>
              {pill}
            </Text>
          )}
        </View>
        <View aria-hidden style={[styles.centred, disc(size + 8), isNext && styles.next]}>
          <CircularProgress
            percent={percent}
            radius={size / 2}
            bgRingWidth={RING}
            progressRingWidth={RING}
            ringColor={palette.greenBase2}
            ringBgColor="#EBEBEB"
            hideText
          />
          <View style={[styles.centred, styles.shadowed, disc(size - 2 * RING)]}>
            <View
              style={[
                styles.centred,
                styles.shadowed,
                disc(size - 2 * RING - 10),
                isCompleted && { backgroundColor: kind.completedColor },
              ]}
            >
              {isCompleted ? (
                <Ionicons name="checkmark-sharp" size={30} color={palette.pureWhite} />
              ) : (
                <BadgePicture badge={badge} isActive={percent > 0} size={45} shape={kind.badgeShape} />
              )}
            </View>
          </View>
        </View>
        <Text style={[styles.title, { maxWidth: size + 20 }, (isNext || isCurrent) && fontStyles.CircularStdMedium]}>
          {isLocked && <Ionicons name="lock-closed" size={14} color={palette.grayLight} />}
          {isLocked ? ` ${title}` : title}
        </Text>
      </Touchable>
      {lesson.fileUrl ? (
        <LessonButton
          icon="arrow-down-circle-outline"
          label="Download Tool"
          color={palette.textBlack}
          background={palette.pureWhite}
          onPress={onDownload}
        />
      ) : null}
      {lesson.redirection_url ? (
        <LessonButton
          icon="call-outline"
          label="Talk to expert"
          color={palette.pureWhite}
          background={palette.blue}
          onPress={onTalk}
        />
      ) : null}
    </>
  );
}

/**
 * The shadowed discs are absolute, so they stack on the ring without taking up room; the centred
 * parent puts them in its middle. The gap of 4 in a cell and the 4 of the gold border are the 8
 * that LessonPath adds to PILL_HEIGHT to find the top of the ring.
 */
const styles = StyleSheet.create({
  cell: { alignItems: 'center', gap: 4 },
  centred: { alignItems: 'center', justifyContent: 'center' },
  pill: { height: PILL_HEIGHT, justifyContent: 'center', paddingHorizontal: 8, borderRadius: PILL_HEIGHT / 2 },
  pillText: { ...textStyles.caption, ...fontStyles.CircularStdMedium, color: palette.blackBase },
  next: { backgroundColor: palette.goldBase1 },
  shadowed: { position: 'absolute', backgroundColor: palette.pureWhite, boxShadow: '0 1px 4px rgba(0, 0, 0, 0.18)' },
  title: { ...textStyles.note, textAlign: 'center', color: palette.textBlack },
  target: { justifyContent: 'center' },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 8,
    paddingVertical: 8,
    borderRadius: 16,
  },
});
