import { firstProblem } from '@/components/forms/problems';
import type { NewMessage } from '@/platform/chat/client';

export const MIN_OPTIONS = 2;
export const MAX_OPTIONS = 4;

type Poll = { question: string; options: string[] };

export function pollProblem({ question, options }: Poll) {
  const blank = options.findIndex((option) => !option.trim());
  return firstProblem<Poll>(
    [!question.trim() && 'question', 'Please add poll question!'],
    [blank >= 0 && `options.${blank}`, 'Options can not be blank!'],
  );
}

/** A vote is a reaction whose type is the option's id, and only types that start with "option" count. */
export const pollMessage = ({ question, options }: Poll): NewMessage => ({
  text: question,
  attachments: [
    {
      type: 'poll',
      multipleChoiceVote: false,
      votingOptions: options.map((value, index) => ({ id: `option${index + 1}`, value })),
    },
  ],
});
