/*
 * Lists a course's lessons in folding cards: one card for each lesson outside a module, then one
 * for each module with its lessons inside. Both kinds use LessonBody, which takes a list and a
 * position in it, so that playing a lesson can build a playlist from its neighbours. Access is
 * checked at the moment of a press: a viewer without it is sent to onPurchase, others to the
 * player or the attachment. Check marks and watched bars reflect lesson progress and are left out
 * for the owner.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { CourseLesson, CourseModule, CourseRecord } from '@/api/account/courses';
import { Touchable } from '@/components/buttons/Touchable';
import { RowBoundary } from '@/components/lists/RowBoundary';
import { openLinkOrWarn } from '@/components/messages/openLinkOrWarn';
import { ProgressBar } from '@/components/ProgressBar';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { FoldedDescription } from '@/features/selling/FoldedDescription';
import { DashboardButton } from '@/features/selling/OwnerButtons';
import { Section } from '@/features/selling/Section';
import { convertSecondsToHumanReadableFormat } from '@/lib/format/words';
import { navigate } from '@/navigation/rootNavigation';
import { mayOpenLesson, useLessonProgress } from '@/state/lessonProgress';
import { reportProgress } from '@/state/lessonReports';

import { areDone, counted, flatLessonsOf, modulesOf } from './courseRules';
import { completionOf, keyOf, playlistFrom, watchedPercent } from './playlists';
import { Poster } from './Poster';

/**
 * Handed on unchanged to each LessonBody, which adds the list and the position.
 */
type Props = {
  course: CourseRecord;
  /** Replaces every thumbnail. */
  imageSrc: string | undefined;
  /** Called instead of opening a lesson that the viewer hasn't paid for. */
  onPurchase?: () => void;
};

/**
 * isChecked has three states: true and false draw a filled and an outlined mark, and undefined
 * draws none.
 */
type Heading = { title: string; note?: string; /** Undefined hides the check mark. */ isChecked: boolean | undefined };

const RowHeading = ({ title, note, isChecked }: Heading) => (
  <View style={styles.heading}>
    {isChecked !== undefined && (
      <Ionicons
        aria-hidden
        name={isChecked ? 'checkmark-circle' : 'checkmark-circle-outline'}
        size={22}
        color={isChecked ? palette.offerGreen : palette.silver}
      />
    )}
    <View style={styles.fill}>
      <Text style={textStyles.label}>{title}</Text>
      {note && <Text style={textStyles.note}>{note}</Text>}
    </View>
  </View>
);

/**
 * startsOpen counts on the first render only; after that the card keeps its own state. The body is
 * mounted only while open, so anything it holds in state is lost on folding. The label says
 * "completed" because the check mark is hidden from screen readers.
 */
function FoldingCard({ startsOpen, children, ...heading }: Heading & { startsOpen: boolean; children: ReactNode }) {
  const [isOpen, setIsOpen] = useState(startsOpen);
  return (
    <View style={styles.card}>
      <Touchable
        label={heading.isChecked ? `${heading.title}, completed` : heading.title}
        aria-expanded={isOpen}
        highlight
        onPress={() => setIsOpen(!isOpen)}
        style={styles.cardHead}
      >
        <View style={styles.fill}>
          <RowHeading {...heading} />
        </View>
        <Ionicons name={isOpen ? 'chevron-up' : 'chevron-down'} size={18} color={palette.hint} />
      </Touchable>
      {isOpen && <RowBoundary item={children}>{children}</RowBoundary>}
    </View>
  );
}

function WatchedBar({ lesson }: { lesson: CourseLesson }) {
  // Positions are stored under keyOf(lesson), so a lesson without a stored position looks up
  // undefined. Having the hook in this small component keeps it out of lessons that show no bar.
  const percent = watchedPercent(useLessonProgress().positions[keyOf(lesson)], lesson.duration);
  return (
    <ProgressBar isSquare testID="watched" percent={percent} trackColor={palette.gainsboro} style={styles.track} />
  );
}

/** A lesson's description, picture and attachment. `lessons` is the flat course's list, or its module's. */
function LessonBody({
  course,
  imageSrc,
  onPurchase,
  lessons,
  index,
}: Props & { lessons: CourseLesson[]; index: number }) {
  // The caller must pass an index inside the list; the ! only quiets the type checker.
  const lesson = lessons[index]!;
  const { title = '', description, videoUrl, imageUrl, fileUrl, is_editable } = lesson;
  // Compared with false on purpose: a lesson where is_editable is missing isn't treated as
  // processing. Viewers other than the owner don't see this state.
  const isProcessing = course.isOwner && is_editable === false;

  // Without access, the press becomes a purchase, or does nothing if no onPurchase was given. An
  // empty result from playlistFrom also ends here without navigating.
  function play() {
    if (!mayOpenLesson(course)) return onPurchase?.();
    const playlist = playlistFrom(course, lessons, index);
    if (playlist) navigate('VideoPlayerScreen', playlist);
  }

  // Has the same access check as play. The link and the progress report both run without being
  // awaited, so neither holds up the other, and completionOf may find nothing to report.
  function download() {
    if (!mayOpenLesson(course)) return onPurchase?.();
    void openLinkOrWarn(fileUrl);
    const report = completionOf(course, lesson);
    if (report) void reportProgress(report);
  }

  // A locked lesson gets the play mark even if it has just an image, since pressing it leads to
  // the purchase; once unlocked, an image without a video has no mark. The duration is dropped in
  // a course with groups unless the lesson is editable. The watched bar is for viewers who haven't
  // finished the lesson.
  return (
    <View style={styles.body}>
      {description ? <FoldedDescription text={description} /> : null}
      {videoUrl || imageUrl ? (
        <Touchable label={`Play ${title}`} onPress={play} style={styles.picture}>
          <Poster
            picture={imageSrc || imageUrl}
            mark={isProcessing ? 'processing' : videoUrl || !mayOpenLesson(course) ? 'play' : undefined}
            duration={course.has_group && !is_editable ? undefined : lesson.duration}
          />
          {!course.isOwner && !areDone([lesson]) && <WatchedBar lesson={lesson} />}
        </Touchable>
      ) : null}
      {fileUrl ? <DashboardButton icon="download-outline" label="Download attachment" onPress={download} /> : null}
    </View>
  );
}

/**
 * Gives no note for a module without lessons. The count comes from total_lessons, not from the
 * length of the list, and the watch length is added only when it is known and not 0.
 */
function moduleNote({ lessons, total_lessons, module_watch_length }: CourseModule) {
  if (!lessons?.length) return undefined;
  const length = module_watch_length ? ` · ${convertSecondsToHumanReadableFormat(module_watch_length)}` : '';
  return counted(total_lessons, 'Video') + length;
}

export function LessonList(props: Props) {
  const { course } = props;
  // Undefined for the owner, which hides the check mark. The same test serves a single lesson,
  // wrapped in a list, and a whole module.
  const checked = (lessons: CourseLesson[]) => (course.isOwner ? undefined : areDone(lessons));
  // These lessons are numbered by their place in this list, and LessonBody gets the same list, so
  // the number and the playlist position agree: "3." is index 2.
  const flat = flatLessonsOf(course);
  return (
    <Section icon="play-circle" title="Lessons">
      {!course.lessons?.length && <Text style={textStyles.note}>The lessons will appear here.</Text>}
      {flat.map((lesson, index) => (
        <FoldingCard
          key={lesson.lessonId ?? index}
          title={`${index + 1}. ${lesson.title ?? ''}`}
          isChecked={checked([lesson])}
          startsOpen={index === 0}
        >
          <LessonBody {...props} lessons={flat} index={index} />
        </FoldingCard>
      ))}
      {modulesOf(course).map((module, position) => {
        // The defaults let a module without lessons or a name still render as a card. Its key then
        // falls back to the position, as there is no first lesson to take a group_id from.
        const { lessons = [], group_name = '' } = module;
        return (
          <FoldingCard
            key={lessons[0]?.group_id ?? position}
            title={`Module ${position + 1} : ${group_name}`}
            note={moduleNote(module)}
            isChecked={checked(lessons)}
            startsOpen={position === 0}
          >
            {lessons.map((lesson, index) => (
              <View key={lesson.lessonId ?? index} style={styles.inModule}>
                <View style={styles.lessonHead}>
                  <RowHeading title={lesson.title ?? ''} isChecked={checked([lesson])} />
                </View>
                <LessonBody {...props} lessons={lessons} index={index} />
              </View>
            ))}
          </FoldingCard>
        );
      })}
    </Section>
  );
}

/**
 * The picture clips its content, which keeps the poster and the watched bar along its lower edge
 * within the rounded corners.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  card: { overflow: 'hidden', borderWidth: 1, borderRadius: 12, borderColor: palette.seperator },
  cardHead: { flexDirection: 'row', alignItems: 'center', gap: 8, padding: 12 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  inModule: { borderTopWidth: 1, borderColor: palette.seperator, backgroundColor: palette.white },
  lessonHead: { padding: 12, paddingBottom: 4 },
  body: { gap: 8, paddingHorizontal: 12, paddingBottom: 12 },
  picture: { aspectRatio: 16 / 9, overflow: 'hidden', borderRadius: 8 },
  track: { position: 'absolute', right: 0, bottom: 0, left: 0 },
});
