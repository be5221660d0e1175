import type { Activity, PollMedia } from '@/api/records';

import { hashtagsOf } from '../drafts';

/** The differences between a poll and a quiz. */
export const votes = {
  POLL: {
    word: 'Poll',
    mostOptions: 6,
    create: { title: 'Share a Poll', button: 'Post Poll' },
    edit: { title: 'Edit Poll', button: 'Update Poll' },
  },
  QNA: {
    word: 'Quiz',
    mostOptions: 4,
    create: { title: 'Share a Quiz', button: 'Post Quiz' },
    edit: { title: 'Edit question', button: 'Update Question' },
  },
} as const;

export type VoteType = keyof typeof votes;

export const QUESTION_LENGTH = 250;

export type VoteForm = {
  type: VoteType;
  question: string;
  /** The visible option fields. An option's id is its index + 1 and never changes. */
  options: string[];
  /** The id of a quiz's correct option. */
  answer?: number;
};

export const emptyForm = (type: VoteType): VoteForm => ({ type, question: '', options: ['', ''] });

/** Creates a field for every possible id, so gaps between ids are preserved. */
export function formOf(type: VoteType, post: Activity | undefined): VoteForm {
  const { question = '', options = [], global_answer } = post?.media?.[0] ?? {};
  const textOf = (id?: number) => options.find(({ option_id }) => option_id === id)?.option ?? '';
  return {
    type,
    question,
    options: Array.from({ length: votes[type].mostOptions }, (_, index) => textOf(index + 1)),
    answer: type === 'QNA' && textOf(global_answer).trim() ? global_answer : undefined,
  };
}

export const withOption = (form: VoteForm, id: number, text: string): VoteForm => ({
  ...form,
  options: form.options.map((old, index) => (index + 1 === id ? text : old)),
  answer: form.answer === id && !text.trim() ? undefined : form.answer,
});

const slotsOf = ({ options }: VoteForm) => options.map((option, index) => ({ option_id: index + 1, count: 0, option }));

export const filledOptions = (form: VoteForm) =>
  slotsOf(form)
    .map((slot) => ({ ...slot, option: slot.option.trim() }))
    .filter(({ option }) => option);

export const hasTwoOptions = ({ options: [first, second] }: VoteForm) => !!first?.trim() && !!second?.trim();
export const isAsked = (form: VoteForm) => !!form.question.trim() && hasTwoOptions(form);
export const isComplete = (form: VoteForm) => isAsked(form) && (form.type === 'POLL' || !!form.answer);

export function contentOf(form: VoteForm) {
  const media: [PollMedia] = [
    { question: form.question.trim(), global_answer: form.answer ?? 0, options: filledOptions(form) },
  ];
  return { caption: '', hashtags: hashtagsOf(form.question) ?? [], media };
}

/** An update sends the texts untrimmed and includes empty options. */
export function updatedContentOf(form: VoteForm) {
  const media: [PollMedia] = [{ question: form.question, global_answer: form.answer ?? 0, options: slotsOf(form) }];
  return { caption: '', hashtags: hashtagsOf(form.question), media };
}
