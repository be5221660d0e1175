import type { AccessQuestion } from '@/api/account/services';

import { isAsked, withAnswers } from './accessRules';

const questions: AccessQuestion[] = [
  { questions: 'Sold before?', options: ['No', 'Yes'] },
  { questions: 'How often?', options: ['Rarely', 'Often'], mappedIndex: { question: 0, answer: 'Yes' } },
  { questions: 'Orphan', options: ['A'], mappedIndex: { question: 9, answer: 'Yes' } },
  {} as AccessQuestion,
];

const given = (...answers: string[]) => answers.map((answer, position) => ({ ...questions[position]!, answer }));

test.each([
  [undefined, ['No', 'Rarely', 'A', ''], [true, false, true, false]],
  [given('Yes', 'Often'), ['Yes', 'Often', 'A', ''], [true, true, true, false]],
  [given('No longer an option', 'Often'), ['No', 'Often', 'A', ''], [true, false, true, false]],
])('answers and visible questions, case %#', (earlier, answers, visible) => {
  const answered = withAnswers(questions, earlier);
  expect(answered.map(({ answer }) => answer)).toEqual(answers);
  expect(answered.map((question) => isAsked(question, answered))).toEqual(visible);
});
