import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';

import type { CohortLesson, CohortModule } from '@/api/community/cohortRecords';
import { Touchable } from '@/components/buttons/Touchable';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';
import { FoldedDescription } from '@/features/selling/FoldedDescription';
import { withCount } from '@/lib/format/words';

import { type Cohort, detailOf, iconOf, isLocked, isTicked, lessonsOf, mediaOf, unlockText } from './cohortRules';
import { Fact, ProgressTrack } from './parts';

type RowProps = { lesson: CohortLesson; number: number; isDone: boolean; showsDetail: boolean; onPress: () => void };

function LessonRow({ lesson, number, isDone, showsDetail, onPress }: RowProps) {
  const { title = '', status, progress } = lesson;
  const media = status !== 'COMPLETED' && mediaOf(lesson);
  return (
    <Touchable
      highlight
      label={`${number}. ${title}${isDone ? ', completed' : ''}`}
      onPress={onPress}
      style={styles.lesson}
    >
      <View style={[styles.mark, isDone && styles.done]}>
        <Ionicons
          name={isDone ? 'checkmark' : iconOf(lesson)}
          size={20}
          color={isDone ? palette.pureWhite : themeColors.primary_color}
        />
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={textStyles.body}>{`${number}.  ${title}`}</Text>
        {showsDetail && <Text style={textStyles.caption}>{detailOf(lesson)}</Text>}
        {media && <ProgressTrack position={progress?.[0]?.current_progress} duration={media.duration} />}
      </View>
    </Touchable>
  );
}

type Props = {
  cohort: Cohort;
  module: CohortModule;
  number: number;
  completed: string[];
  isOpen: boolean;
  onToggle: () => void;
  onLesson: (lessonId: string) => void;
};

export function ModuleCard({ cohort, module, number, completed, isOpen, onToggle, onLesson }: Props) {
  const { title = '', description, show_unlock_time, show_curriculum_type } = module;
  const lessons = lessonsOf(module);
  const locked = isLocked(cohort, module);
  if (locked && show_curriculum_type === 'hide_module_details') return null;
  const canToggle = !locked || show_curriculum_type !== 'show_module_details';

  const top = (
    <>
      <View style={styles.heading}>
        <Text style={styles.title}>{`${number}.  ${title}`}</Text>
        {locked && !show_unlock_time && (
          <Ionicons aria-label="Locked" role="img" name="lock-closed" size={18} color={palette.grayLight} />
        )}
        {canToggle && <Ionicons name={isOpen ? 'chevron-up' : 'chevron-down'} size={20} color={palette.grayLight} />}
      </View>
      {lessons.length > 0 && <Fact icon="albums-outline" text={withCount(lessons.length, 'lesson')} />}
      {locked && show_unlock_time && <Fact icon="lock-closed" text={unlockText(module)} />}
    </>
  );

  return (
    <View style={styles.card}>
      {canToggle ? (
        <Touchable
          label={`${number}. ${title}`}
          accessibilityHint={locked ? (show_unlock_time ? unlockText(module) : 'Locked') : undefined}
          aria-expanded={isOpen}
          onPress={onToggle}
          style={styles.top}
        >
          {top}
        </Touchable>
      ) : (
        <View style={styles.top}>{top}</View>
      )}
      {isOpen && description ? (
        <View style={styles.description}>
          <FoldedDescription text={description} />
        </View>
      ) : null}
      {isOpen &&
        lessons.map((lesson, index) => (
          <LessonRow
            key={lesson._id}
            lesson={lesson}
            number={index + 1}
            isDone={isTicked(lesson, completed)}
            showsDetail={!!cohort.purchasedFlag}
            onPress={() => onLesson(lesson._id)}
          />
        ))}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { marginHorizontal: 16, overflow: 'hidden', borderRadius: 12, backgroundColor: palette.pureWhite },
  top: { gap: 6, padding: 16 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { ...textStyles.label, flex: 1 },
  description: { paddingHorizontal: 16, paddingBottom: 16 },
  lesson: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderTopWidth: 1,
    borderColor: palette.itemSep,
  },
  mark: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 18,
    backgroundColor: `${themeColors.primary_color}14`,
  },
  done: { backgroundColor: palette.offerGreen },
  texts: { flex: 1, gap: 4 },
});
