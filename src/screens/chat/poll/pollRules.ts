import type { NewMessage } from '@/platform/chat/client';

export const MIN_OPTIONS = 2;
export const MAX_OPTIONS = 4;

export function problemOf(question: string, options: string[]) {
  if (!question.trim()) return 'Please add poll question!';
  return options.some((option) => !option.trim()) ? 'Options can not be blank!' : undefined;
}

/** A vote is a reaction whose type is the option's id, and only types that start with "option" count. */
export const pollMessage = (question: string, options: string[]): NewMessage => ({
  text: question,
  attachments: [
    {
      type: 'poll',
      multipleChoiceVote: false,
      votingOptions: options.map((value, index) => ({ id: `option${index + 1}`, value })),
    },
  ],
});
