import type { PersonName } from '../records';
import { type Data, type ItemRef, type Page, post, read } from '../row';

type JobContent = {
  spaces: string[];
  title: string;
  description: string;
  skills: string[];
  job_tags: string[];
  /** Rupees a month, as text. */
  price_range: string;
};

/** `deadline_time` in days. */
export type JobOpportunityRecord = JobContent & {
  _id: string;
  deadline_time: number;
  createdAt: string;
  user_details: PersonName;
};

export type JobDays = 7 | 14 | 21 | 30 | 60 | 90 | 120 | 150 | 180 | 365;

type JobRef = { opportunityid: string; space_id?: string };

/** Each also has a `V2` form for communities with feed spaces. */
export const jobPairs = {
  jobOppurtunityCreate: post<JobContent & { space_id?: string; deadline_time: JobDays }>(
    '/api/community/career/add-opportunity',
    { changes: ['plugins'] },
  ),
  jobsFetch: read<Page & { space_id?: string }, Data<JobOpportunityRecord[]> & { total: number }>(
    '/api/community/career/fetch-opportunity',
  ),
  jobOppurtunityUpdate: post<JobContent & ItemRef & { deadline_time?: JobDays | 0 }>(
    '/api/community/career/edit-opportunity',
    { changes: ['plugins'] },
  ),
  jobOppurtunityDelete: post<ItemRef>('/api/community/career/delete-opportunity', {
    changes: ['plugins'],
    removes: '_id',
  }),
  /** The member has applied when the first application has a `status`. */
  fetchSingleOpportunity: read<JobRef, Data<JobOpportunityRecord> & { userapplieddata?: { status?: string }[] }>(
    '/api/community/career/fetch-single-opportunity',
  ),
  /** Fails with the message "no_cv_found" while the member has no resume. */
  applySingleOpportunity: post<JobRef>('/api/community/career/apply-single-opportunity', { changes: ['plugins'] }),
};
