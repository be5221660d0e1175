import type { JobDays, JobOpportunityRecord } from '@/api/community/jobs';
import { firstBlank, firstProblem } from '@/components/forms/problems';
import { getCurrencyPrefix, numberLocalisation } from '@/lib/format/numbers';

import { FIELDS_MISSING, NO_FEED } from '../composer/checks';

/** The first is offered only when editing. */
export const JOB_DEADLINE_OPTIONS: { value: JobDays | 0; label: string }[] = [
  { value: 0, label: 'Expire now' },
  { value: 7, label: '1 week' },
  { value: 14, label: '2 weeks' },
  { value: 21, label: '3 weeks' },
  { value: 30, label: '1 month ' },
  { value: 60, label: '2 months' },
  { value: 90, label: '3 months' },
  { value: 120, label: '4 months' },
  { value: 150, label: '5 months' },
  { value: 180, label: '6 months' },
  { value: 365, label: '1 year' },
];

/** A row of the skills or tags. `key` keeps its field mounted when a row above it is removed. */
export type Entry = { key: number; text: string };

const entriesOf = (texts: string[] = []): Entry[] => (texts.length ? texts : ['']).map((text, key) => ({ key, text }));

const textsOf = (entries: Entry[]) => entries.map(({ text }) => text).filter((text) => text?.trim());

export function jobFormOf(job?: Partial<JobOpportunityRecord>) {
  const days = job ? job.deadline_time : 30;
  return {
    title: job?.title ?? '',
    description: job?.description ?? '',
    skills: entriesOf(job?.skills),
    job_tags: entriesOf(job?.job_tags),
    price_range: String(job?.price_range ?? ''),
    deadline_time: JOB_DEADLINE_OPTIONS.find(({ value }) => value === days)?.value,
    spaces: job?.spaces ?? [],
  };
}

export type JobForm = ReturnType<typeof jobFormOf>;

export const jobBody = (form: JobForm) => ({ ...form, skills: textsOf(form.skills), job_tags: textsOf(form.job_tags) });

export const jobProblem = (form: JobForm, lacksFeed: boolean) =>
  firstProblem<JobForm>(
    [firstBlank(form, 'title', 'description', 'price_range'), FIELDS_MISSING],
    [lacksFeed && 'spaces', NO_FEED],
  );

/** The pay is free text: a range such as "40-60k" shows as typed. */
export function payText(price_range: string | number = '') {
  const typed = String(price_range).trim();
  if (!typed || typed === '0') return undefined;
  return `${getCurrencyPrefix()} ${/^\d+(\.\d+)?$/.test(typed) ? numberLocalisation(typed) : typed} / month`;
}
