// An offering's questions and answers as a form holds, validates and sends them.
import type { Faq } from '@/api/records';
import { isBlank } from '@/lib/format/typedNumbers';

export const blankFaq: Faq = { que: '', ans: '' };

/** The form always has at least one entry. */
export const faqsOf = (stored?: Faq[]) => (stored?.length ? stored : [blankFaq]);

const isComplete = ({ que, ans }: Faq) => !isBlank(que) && !isBlank(ans);

export function checkFaqs(faqs: Faq[]) {
  if (faqs.every(isComplete)) return undefined;
  if (faqs.length > 1) return ' Please add all question and answer in FAQ section';
  const { que, ans } = faqs[0]!;
  if (que && isBlank(ans)) return ' Please add answer in FAQ section';
  if (ans && isBlank(que)) return ' Please add question in FAQ section';
}

export const faqsToSend = (faqs: Faq[]) => faqs.filter(isComplete);
