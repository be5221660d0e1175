import dayjs from 'dayjs';

import type { KycAnswer, KycAnswers, KycField } from '@/api/community/kyc';
import { problemAt } from '@/components/forms/problems';
import { locationList } from '@/config/locations';
import { isBlank, readDecimal } from '@/lib/format/typedNumbers';

/** A date is held as "YYYY-MM-DD". `otherValue` is the text typed for the choice "Other". */
export type Entry = { value?: KycAnswer; otherValue?: string };

/** By the question's position: keys can repeat. */
export type Entries = Partial<Record<number, Entry>>;

const KINDS = new Map<string, 'text' | 'choice' | 'boxes' | 'date' | 'terms'>([
  ['text_field', 'text'],
  ['dropdown', 'choice'],
  ['searchable-dropdown', 'choice'],
  ['multi_check_box', 'boxes'],
  ['date_picker', 'date'],
  ['date', 'date'],
  ['tnc', 'terms'],
]);

/** Undefined for a type that the form doesn't render. */
export const kindOf = ({ type }: KycField) => KINDS.get(type);

/** The onboarding gate closes for any `data`, so a malformed one must still give a form that can be confirmed. */
export const questionsOf = (data: KycField[] | undefined) =>
  data ? (Array.isArray(data) ? data.filter(Boolean) : []) : undefined;

export function choicesOf(question: KycField) {
  if (Array.isArray(question.option) && question.option.length) return question.option.map(String);
  return question.key === 'location' && kindOf(question) === 'choice' ? locationList.map(({ name }) => name) : [];
}

/** A question that offers no way to answer is never required: it would lock the member out. */
export function isRequired(question: KycField) {
  const kind = kindOf(question);
  if (!question.required || !kind || kind === 'terms') return false;
  return kind === 'text' || kind === 'date' || choicesOf(question).length > 0;
}

export const asksForOther = ({ type }: KycField, entry?: Entry) => type === 'dropdown' && entry?.value === 'Other';

const answerOf = (question: KycField, entry?: Entry) =>
  asksForOther(question, entry) && !isBlank(entry?.otherValue) ? entry?.otherValue : entry?.value;

const isAnswered = (answer: KycAnswer | undefined) => !isBlank(answer?.toString());

export const canConfirm = (questions: KycField[], entries: Entries, hasAccepted: boolean) =>
  questions.every((question, index) =>
    kindOf(question) === 'terms' ? hasAccepted : !isRequired(question) || isAnswered(entries[index]?.value),
  );

function matches(text: string, pattern: string) {
  try {
    return new RegExp(pattern).test(text);
  } catch {
    return true;
  }
}

function isValid(question: KycField, answer: KycAnswer | undefined) {
  if (!isAnswered(answer)) return !isRequired(question);
  const { regex, keyboard_type, min, max } = question;
  const isTyped = kindOf(question) === 'text';
  if (isTyped && regex && !matches(String(answer), regex)) return false;
  if (keyboard_type !== 'number' || !(min || max)) return true;
  const number = readDecimal(String(answer));
  // A choice such as "1-3 years" isn't the member's typo.
  if (Number.isNaN(number)) return !isTyped;
  return !(min && number < min) && !(max && number > max);
}

/** The first answer that fails a check. */
export function problemOf(questions: KycField[], entries: Entries) {
  const index = questions.findIndex((question, place) => !isValid(question, answerOf(question, entries[place])));
  const failed = questions[index];
  return (
    failed &&
    problemAt(`entries.${index}.value`, failed.errorMessage || `Please check your answer to "${failed.label}"`)
  );
}

export function answersOf(questions: KycField[], entries: Entries) {
  const body: Pick<KycAnswers, 'kycDetails' | 'follower_meta_data'> = { kycDetails: [], follower_meta_data: {} };
  questions.forEach((question, index) => {
    const answer = answerOf(question, entries[index]);
    body.kycDetails.push({ label: question.label, ...(answer !== undefined && { answer }) });
    if (question.saveInFollower && answer !== undefined) body.follower_meta_data[question.key] = answer;
  });
  return body;
}

export const yearsAgo = (years: number) => dayjs().subtract(years, 'year').toDate();
