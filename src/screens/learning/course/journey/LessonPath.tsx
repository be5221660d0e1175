/*
 * Lays out a module's lessons as a path ending in the badge, and handles what happens when one is
 * pressed. Stored progress and the lessons are turned into steps, which decide the look of the
 * cells, the locking and whether the module is finished. A press leads to the player, a link or an
 * info box, and a lesson without a video is reported as completed at once. The award appears on
 * this screen after a lesson was opened here and the module became complete. The slot number ties
 * it together: it is the position of a lesson, and the number after the last lesson is the badge.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import type { CourseLesson, CourseModule, CourseRecord } from '@/api/account/courses';
import { Touchable } from '@/components/buttons/Touchable';
import { openLinkOrWarn } from '@/components/messages/openLinkOrWarn';
import { Announced } from '@/components/text/Announced';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { ActionButton } from '@/features/selling/ActionButton';
import { navigate } from '@/navigation/rootNavigation';
import { sendEvent } from '@/state/analytics';
import { mayOpenLesson, useLessonProgress } from '@/state/lessonProgress';
import { reportProgress } from '@/state/lessonReports';

import { feeOf } from '../coursePrices';
import { badgeNameOf, idOf, isModuleCompleted } from '../courseRules';
import { BadgePicture } from '../pictures';
import { completionOf } from '../playlists';
import type { usePurchase } from '../usePurchase';
import { Award } from './Award';
import type { JourneyKind } from './kinds';
import { LessonCell, PILL_HEIGHT } from './LessonCell';
import { allCompleted, lessonsFrom, pathRows, type Step, stepsOf } from './pathRules';

/**
 * The two texts also serve as markers: the code compares info.text with UNPAID to decide whether
 * to offer the purchase. They have to stay different from each other.
 */
const LOCKED = 'Complete the previous episodes to unlock.';
const UNPAID = 'This opens after the purchase.';
const ARROW = 30;

type Props = {
  course: CourseRecord;
  module: CourseModule;
  kind: JourneyKind;
  purchase: ReturnType<typeof usePurchase>;
};

export function LessonPath({ course, module, kind, purchase: { access, purchaseCourse } }: Props) {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const window = useWindowDimensions();
  // The shorter side, because the player on top turns the screen sideways.
  const width = Math.min(window.width, window.height);
  // On a screen 400 wide the ring is 100 and the cell 124, as 100 + 20 is below the minimum. The
  // 20 matches the title's maximum width in LessonCell.
  const size = width / 4;
  const cellWidth = Math.max(size + 20, 124);

  const { lessons = [] } = module;
  const progress = useLessonProgress();
  // Owners can open their lessons in any order, even if the course asks for a sequence.
  const isSequential = !!course.sequential_learning_flag && !course.isOwner;
  const steps = stepsOf(lessons, { progress, keyOf: kind.keyOf, isSequential });
  // Worked out from the steps, and so from the stored progress, which lets it turn true while this
  // screen stays mounted.
  const isFinished = allCompleted(steps, kind.lessonCount(module));
  // Kept from the first render on purpose. If it followed the module, a refreshed record would set
  // it to true just when the award is due.
  const [wasCompleted] = useState(() => isModuleCompleted(module));
  // Keeps the award from appearing merely because the screen was opened; a lesson must have been
  // played or completed here first.
  const [hasOpenedLesson, setHasOpenedLesson] = useState(false);
  const [lastInfo, setInfo] = useState<{ slot: number; text: string }>();
  // Hides the payment text as soon as the lessons may be opened, for example after a purchase,
  // without an effect to clear the state.
  const info = lastInfo?.text === UNPAID && mayOpenLesson(course) ? undefined : lastInfo;
  // Without a purchaseCourse function the box shows the text alone and lets touches through.
  const offersPurchase = info?.text === UNPAID && !!purchaseCourse;

  // A second press on the same slot closes its box. It compares with info and not lastInfo, so a
  // box that is already hidden opens at the first press. A different text in the same slot
  // replaces the old one.
  const toggleInfo = (slot: number, text: string) =>
    setInfo(info?.slot === slot && info.text === text ? undefined : { slot, text });
  // Kinds that don't send events turn this into a no-op, so the callers below need no check of
  // their own.
  const track: typeof sendEvent = (name, attributes) => void (kind.sendsEvents && sendEvent(name, attributes));

  function openLesson(step: Step, slot: number) {
    const { lesson, isLocked } = step;
    // Payment is checked before the lock, so a locked lesson of an unpaid course offers the
    // purchase instead of asking for earlier episodes.
    if (!mayOpenLesson(course)) return toggleInfo(slot, UNPAID);
    if (isLocked) return toggleInfo(slot, LOCKED);
    setInfo(undefined);
    // The first content found decides: a lesson with a video and a file plays the video, and the
    // file is reached through its own button.
    if (lesson.videoUrl) playVideo(lesson, slot);
    else if (lesson.fileUrl) download(step, slot);
    else if (lesson.redirection_url) talk(step);
  }

  function playVideo(lesson: CourseLesson, slot: number) {
    navigate('VideoPlayerScreen', kind.playerParams(course, module, lessonsFrom(steps, slot, isSequential)));
    // The award still waits for isFocused, so it does not cover the player and shows only after
    // the return to this screen.
    setHasOpenedLesson(true);
    track('Opened Episode', {
      Title: lesson.title,
      Status: lesson.status,
      ModuleId: lesson.group_id,
      CourseId: idOf(course),
      CurrentProgress: lesson.current_progress,
      Duration: lesson.duration,
      MaxCurrentProgress: lesson.max_current_progress,
    });
  }

  function download(step: Step, slot: number) {
    const { lesson } = step;
    // Repeated here because the download button calls this directly, without going through
    // openLesson.
    if (!mayOpenLesson(course)) return toggleInfo(slot, UNPAID);
    track('Download Tool', { FileURL: lesson.fileUrl, LessonTitle: lesson.title });
    void openLinkOrWarn(lesson.fileUrl);
    complete(step);
  }

  function talk(step: Step) {
    const { redirection_url, title, fileUrl } = step.lesson;
    track('Talk to expert', { RedirectionURL: redirection_url, LessonTitle: title });
    void openLinkOrWarn(redirection_url);
    // If there is also a file, the download is what completes the lesson, not the call.
    if (!fileUrl) complete(step);
  }

  /** For a lesson without a video. Completing a locked one would skip the lessons before it. */
  function complete({ lesson, isLocked, isCompleted }: Step) {
    // Undefined when there is nothing to report, as for a lesson with a video, which therefore
    // can't be completed by its download or call.
    const report = completionOf(course, lesson);
    if (!report || !kind.reportsProgress || isLocked || isCompleted) return;
    void reportProgress({ ...report, moduleId: lesson.group_id, moduleLength: module.total_lessons });
    // Counts as opening, so that a module whose last lesson is a file can also lead to the award.
    setHasOpenedLesson(true);
  }

  // Renders a lesson, the badge or an empty place. The slot equal to steps.length has no step and
  // shows the badge; a slot beyond it stays blank but keeps its width, which holds the other one
  // of a pair in position.
  function renderSlot(slot: number, isLeftOfPair: boolean) {
    const step = steps[slot];
    // Between a pair the arrow is centred on the ring and on the screen. With a width of 400 and a
    // size of 100, top is 28 + 8 + 35 = 71 and left is 185 - 20 = 165, because the slot itself
    // starts after the padding of 20. Other slots point down to the next row.
    const arrowPlace = isLeftOfPair
      ? { top: PILL_HEIGHT + 8 + (size - ARROW) / 2, left: (width - ARROW) / 2 - styles.pair.paddingHorizontal }
      : styles.arrowDown;
    // The info box starts at PILL_HEIGHT + size + 8, right at the lower edge of the ring. It is
    // absolute, so opening it does not move the path. The price is shown only for a direct
    // purchase and comes from feeOf without a coupon, so it is the full total including any GST.
    return (
      <View key={slot} style={[styles.slot, { width: cellWidth }, info?.slot === slot && styles.raised]}>
        {step && (
          <>
            <LessonCell
              step={step}
              kind={kind}
              badge={module.badges}
              size={size}
              onPress={() => openLesson(step, slot)}
              onDownload={() => download(step, slot)}
              onTalk={() => talk(step)}
            />
            <View aria-hidden style={[styles.arrow, arrowPlace]}>
              <Ionicons
                name="arrow-forward-sharp"
                size={ARROW}
                color={step.isCompleted ? palette.bgGold : palette.grayBase1}
              />
            </View>
          </>
        )}
        {slot === steps.length && (
          <Touchable
            label={`${badgeNameOf(module)} badge`.trim()}
            onPress={() => toggleInfo(slot, 'Gained on completing the module.')}
            style={styles.badge}
          >
            <BadgePicture badge={module.badges} isActive={isFinished} size={size} shape={kind.badgeShape} />
            <Text style={styles.badgeName}>{badgeNameOf(module)}</Text>
          </Touchable>
        )}
        {info?.slot === slot && (
          <View
            style={[
              styles.info,
              !offersPurchase && styles.untouchable,
              { top: PILL_HEIGHT + size + 8, width: cellWidth + 32 },
            ]}
          >
            <Announced style={styles.infoText}>{info.text}</Announced>
            {offersPurchase && (
              <>
                {access === 'buy' && <Text style={styles.price}>{feeOf(course).payable}</Text>}
                <ActionButton
                  label={access === 'buy' ? 'BUY NOW' : 'SUBSCRIBE'}
                  color={palette.pureWhite}
                  background={palette.offerGreen}
                  onPress={purchaseCourse}
                />
              </>
            )}
          </View>
        )}
      </View>
    );
  }

  // Resetting this flag hides the award, and it stays hidden until another lesson is opened or
  // completed here.
  const closeAward = () => setHasOpenedLesson(false);
  // Both the row and the slot with the open box are raised, since zIndex works among siblings: the
  // slot has to rise above its neighbour and the row above the rows that follow. The award needs
  // every one of its conditions, and wasCompleted rules out modules that were finished before this
  // visit.
  return (
    <>
      <ScrollView contentContainerStyle={[styles.path, { width }]}>
        {pathRows(steps.length).map((slots, row) => (
          <View
            key={row}
            style={[styles.row, slots.length > 1 && styles.pair, info && slots.includes(info.slot) && styles.raised]}
          >
            {slots.map((slot, column) => renderSlot(slot, slots.length > 1 && column === 0))}
          </View>
        ))}
      </ScrollView>
      {isFocused && hasOpenedLesson && isFinished && !wasCompleted && (
        <Award
          module={module}
          kind={kind}
          onClose={closeAward}
          onContinue={() => {
            closeAward();
            navigation.goBack();
          }}
        />
      )}
    </>
  );
}

/**
 * The path's gap of 40 and the bottom of -40 in arrowDown belong together: the arrow of 30 hangs
 * in the gap between two rows. The pair's padding is also read by renderSlot, so changing it moves
 * the arrow along.
 */
const styles = StyleSheet.create({
  path: { alignSelf: 'center', gap: 40, paddingTop: 16, paddingBottom: 80 },
  row: { flexDirection: 'row', justifyContent: 'center' },
  pair: { justifyContent: 'space-between', paddingHorizontal: 20 },
  slot: { alignItems: 'center' },
  raised: { zIndex: 1 },
  arrow: { position: 'absolute', pointerEvents: 'none' },
  arrowDown: { bottom: -40, left: -12, transform: [{ rotate: '120deg' }] },
  badge: { alignItems: 'center', gap: 8, marginTop: 35 },
  badgeName: { ...textStyles.label, textAlign: 'center' },
  info: {
    position: 'absolute',
    gap: 8,
    padding: 8,
    borderRadius: 8,
    backgroundColor: palette.blackBase3,
  },
  untouchable: { pointerEvents: 'none' },
  infoText: { ...textStyles.note, textAlign: 'center', color: palette.pureWhite },
  price: { ...textStyles.heading, textAlign: 'center', color: palette.pureWhite },
});
