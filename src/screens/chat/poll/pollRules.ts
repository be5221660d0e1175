import { firstProblem } from '@/components/forms/problems';
import type { NewMessage } from '@/platform/chat/client';
import { newMessageId } from '@/platform/chat/common';

export const MIN_OPTIONS = 2;
export const MAX_OPTIONS = 4;

export type Poll = { id: string; question: string; options: string[] };

export const blankPoll: Poll = { id: '', question: '', options: ['', ''] };

/** An edited poll is another message. Sent again unchanged, it keeps its id and so is never in the chat twice. */
export function editPoll(poll: Poll, changes: Partial<Poll>): Poll {
  const { question, options } = { ...poll, ...changes };
  return { id: [question, ...options].some(Boolean) ? newMessageId() : '', question, options };
}

export function pollProblem({ question, options }: Poll) {
  const blank = options.findIndex((option) => !option.trim());
  return firstProblem<Poll>(
    [!question.trim() && 'question', 'Please add poll question!'],
    [blank >= 0 && `options.${blank}`, 'Options can not be blank!'],
  );
}

/** A vote is a reaction whose type is the option's id, and only types that start with "option" count. */
export const pollMessage = ({ id, question, options }: Poll): NewMessage => ({
  id,
  text: question,
  attachments: [
    {
      type: 'poll',
      multipleChoiceVote: false,
      votingOptions: options.map((value, index) => ({ id: `option${index + 1}`, value })),
    },
  ],
});
