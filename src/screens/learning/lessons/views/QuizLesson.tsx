import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';

import { errorMessage } from '@/api';
import type { CohortLesson, QuizQuestion } from '@/api/community/cohortRecords';
import { Button } from '@/components/buttons/Button';
import { Touchable } from '@/components/buttons/Touchable';
import { Loader } from '@/components/query/Loader';
import { ErrorView } from '@/components/query/QueryView';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { withCount } from '@/lib/format/words';

import { marksOf, verdictOf } from '../lessonRules';
import type { Quiz } from '../useQuiz';
import { LessonBody } from './parts';

const VERDICTS = {
  right: { color: palette.offerGreen, icon: 'checkmark-circle', hint: 'right answer' },
  wrong: { color: palette.danger, icon: 'close-circle', hint: 'your answer' },
} as const;

function Option({ option, quiz }: { option: string; quiz: Quiz }) {
  if (quiz.isSubmitted) {
    const verdict = verdictOf(option, quiz.results.data?.answers?.[quiz.index]);
    const { color, icon = 'radio-button-off', hint } = verdict ? VERDICTS[verdict] : {};
    return (
      <View
        accessible
        role="group"
        aria-label={hint ? `${option}, ${hint}` : option}
        style={[styles.option, color && { borderColor: color }]}
      >
        <Ionicons name={icon} size={22} color={color ?? palette.hint} />
        <Text style={[styles.optionText, !verdict && styles.grey]}>{option}</Text>
      </View>
    );
  }
  const isChosen = option === quiz.selectedAnswer;
  return (
    <Touchable
      role="radio"
      label={option}
      aria-checked={isChosen}
      disabled={quiz.isSending}
      onPress={() => quiz.select(option)}
      style={[styles.option, isChosen && styles.chosen]}
    >
      <Ionicons
        name={isChosen ? 'radio-button-on' : 'radio-button-off'}
        size={22}
        color={isChosen ? palette.black : palette.hint}
      />
      <Text style={styles.optionText}>{option}</Text>
    </Touchable>
  );
}

const Question = ({ question, quiz }: { question: QuizQuestion; quiz: Quiz }) => (
  <View collapsable={false} style={quiz.isSending && styles.dimmed}>
    <LessonBody title={question.question}>
      {question.options?.map((option, index) => (
        <Option key={index} option={option} quiz={quiz} />
      ))}
    </LessonBody>
  </View>
);

export function QuizLesson({ lesson, quiz }: { lesson: CohortLesson; quiz: Quiz }) {
  const { question, count, isSubmitted, isSending, results } = quiz;
  const marks = marksOf(results.data);
  return (
    <>
      {question ? (
        <Question question={question} quiz={quiz} />
      ) : (
        <LessonBody title={lesson.title}>
          <Text style={textStyles.note}>{`Quiz | ${withCount(count, 'question')}`}</Text>
          <Button label={isSubmitted ? 'View Results' : 'Start Quiz'} disabled={!count} onPress={() => quiz.show(0)} />
          <Text style={textStyles.label}>
            {'Your marks: '}
            <Text style={{ color: marks.color }}>{marks.text}</Text>
          </Text>
        </LessonBody>
      )}
      {(isSending || results.isFetching) && <Loader />}
      {results.isError && !results.isFetching && (
        <ErrorView isPart message={errorMessage(results.error)} onRetry={() => void results.refetch()} />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 16,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: '#DEE2E6',
    opacity: 1,
  },
  chosen: { borderColor: palette.black },
  optionText: { ...textStyles.body, flex: 1 },
  grey: { color: palette.grayLight },
  dimmed: { opacity: 0.2 },
});
