import type { AccessQuestion, AnsweredQuestion } from '@/api/account/services';

/** Answers each question as it was answered before, or else with its first option. */
export const withAnswers = (questions: AccessQuestion[], earlier: AnsweredQuestion[] = []): AnsweredQuestion[] =>
  questions.map((question, position) => {
    const { options = [] } = question;
    const before = earlier[position];
    const isKept = !!before && before.questions === question.questions && options.includes(before.answer);
    return { ...question, answer: isKept ? before.answer : (options[0] ?? '') };
  });

export function isAsked({ questions, mappedIndex }: AccessQuestion, all: AnsweredQuestion[]) {
  const parent = mappedIndex && all[mappedIndex.question];
  return !!questions && (!parent || parent.answer === mappedIndex.answer);
}
