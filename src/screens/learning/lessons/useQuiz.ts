import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { communityApi, requireRecord } from '@/api';
import { useRequest } from '@/components/query/useRequest';
import { setCompleted } from '@/state/slices/cohort';
import { showSnackbar } from '@/state/snackbar';
import { store } from '@/state/store';

import { isQuizSubmitted, typeOf } from '../cohort/cohortRules';
import { useCompleted } from '../cohort/useCohort';
import { completeLesson, refOf } from './lessonActions';
import { type Place, submissionFields } from './lessonRules';

/** The state of one quiz lesson, shared by its view, the pager and the header. Idle for other lessons. */
export function useQuiz(place: Place) {
  const { cohort, lesson } = place;
  const questions = lesson.quiz_obj ?? [];
  const completed = useCompleted(cohort.refCode);
  const isSubmitted = typeOf(lesson) === 'QUIZ' && isQuizSubmitted(lesson, completed);
  /** The question shown; undefined on the start page. */
  const [index, setIndex] = useState<number>();
  const [answers, setAnswers] = useState<Partial<Record<string, string>>>({});
  const [isSending, send] = useRequest(showSnackbar);

  const client = useQueryClient();
  const queryKey = ['quizResult', lesson._id];
  const results = useQuery({
    queryKey,
    queryFn: async () => requireRecord((await communityApi.getQuizResult(lesson._id)).data, 'answers'),
    enabled: isSubmitted,
    staleTime: Infinity,
    gcTime: 0,
  });

  const question = index === undefined ? undefined : questions[index];

  function stop() {
    setIndex(undefined);
    setAnswers({});
  }

  const submit = () =>
    send(async () => {
      const { data } = await communityApi.submitQuiz({
        ...submissionFields(place),
        answers: questions.map(({ _id }) => ({ quiz_id: _id, answer: answers[_id] ? [answers[_id]] : [] })),
      });
      client.setQueryData(queryKey, data);
      store.dispatch(setCompleted(refOf(place)));
      stop();
      void completeLesson(place);
    });

  return {
    count: questions.length,
    index: index ?? 0,
    /** Set while the quiz is being answered or reviewed. */
    question,
    selectedAnswer: question && answers[question._id],
    isSubmitted,
    isSending,
    results,
    show: setIndex,
    select: (option: string) => question && setAnswers({ ...answers, [question._id]: option }),
    stop,
    submit: () => void submit(),
  };
}

export type Quiz = ReturnType<typeof useQuiz>;
