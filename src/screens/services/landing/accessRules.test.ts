import type { AccessQuestion } from '@/api/account/services';

import { isAsked, withAnswers } from './accessRules';

const questions: AccessQuestion[] = [
  { questions: 'Sold before?', options: ['No', 'Yes'] },
  { questions: 'How often?', options: ['Rarely', 'Often'], mappedIndex: { question: 0, answer: 'Yes' } },
  { questions: 'Orphan', options: ['A'], mappedIndex: { question: 9, answer: 'Yes' } },
];

const given = (...answers: string[]) => answers.map((answer, position) => ({ ...questions[position]!, answer }));

test.each([
  [undefined, ['No', 'Rarely', 'A'], [true, false, true]],
  [given('Yes', 'Often'), ['Yes', 'Often', 'A'], [true, true, true]],
  [given('No longer an option', 'Often'), ['No', 'Often', 'A'], [true, false, true]],
])('answers and visible questions, case %#', (earlier, answers, visible) => {
  const answered = withAnswers(questions, earlier);
  expect(answered.map(({ answer }) => answer)).toEqual(answers);
  expect(answered.map((question) => isAsked(question, answered))).toEqual(visible);
});
