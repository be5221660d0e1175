import { randomUUID } from 'node:crypto';

import type { JobOpportunityRecord } from '../../src/api/community/jobs';
import { cast } from '../account/cast';
import { type Call, type CommunityAnswers, Refusal } from '../answer';
import { pageOf } from '../paging';
import type { Face } from '../pictures';
import { minutesAgo } from '../time';
import { findById, inSpace, removeById, spacesFor } from './records';

export type KeptJob = Omit<JobOpportunityRecord, 'user_details'> & { author: string; applicants: string[] };

// prettier-ignore
const JOBS: [slug: string, author: Face, title: string, pay: string, tags: string, skills: string, description: string][] = [
  ['analyst', 'ishaan', 'Equity research analyst', '150000', 'Full time,Pune', 'Valuation,Excel,Writing', 'You will cover twelve mid-sized companies and write the notes behind our Monday posts.\n\nWe look for two years of reading annual reports, a clear way with words and the nerve to say when you were wrong. Send a note that you are proud of with your CV.'],
  ['tax', 'meera', 'Tax associate for the filing season', '45000', 'Contract,Hybrid', 'Income tax,Capital gains', 'Four months of preparing returns for salaried clients, with a chartered accountant reviewing every file.'],
  ['editor', 'tara', 'Video editor for short explainers', '40-60k', 'Remote', 'Editing,Captions,Motion graphics', 'Turn one recorded session a week into five clips that make sense with the sound off.'],
  ['intern', 'ishaan', 'Summer intern, fund research', '20000', 'Internship,Pune', 'Excel,Curiosity', 'Ten weeks comparing what funds say with what they hold. You present your findings to the community.'],
  ['planner', 'meera', 'Financial planner', '90000', 'Full time,Mumbai', 'Goal planning,Insurance', 'Advise forty families for a flat fee. There are no sales targets and no commissions.'],
  ['host', 'tara', 'Volunteer host for the Chennai meet-up', '0', 'Volunteer', 'Tamil,Organising', 'Find a room, welcome people and keep the evening on time, once a quarter. We pay the costs.'],
  ['data', 'ishaan', 'Data engineer, market prices', '185000', 'Full time,Remote', 'Python,SQL', 'Own the pipeline that cleans twenty years of prices and corporate actions.'],
  ['credit', 'meera', 'Credit analyst at a housing lender', '75000', 'Full time,Ahmedabad', 'Underwriting,Gujarati', 'Assess self-employed borrowers, including visits to their businesses.'],
  ['writer', 'tara', 'Hindi newsletter writer', '30000', 'Part time,Remote', 'Hindi,Writing', 'Retell our weekly letter for readers who are new to investing.'],
  ['compliance', 'meera', 'Compliance officer', '120000', 'Full time,Mumbai', 'Regulation,Audit', 'Keep the records of a small advisory firm ready for inspection.'],
  ['support', 'tara', 'Member support, weekends', '18000', 'Part time', 'Patience,English', 'Answer questions about payments and courses on Saturdays and Sundays.'],
  ['books', 'meera', 'Bookkeeper for three start-ups', '38000', 'Contract,Bengaluru', 'GST,Payroll', 'Close the books by the fifth of each month and file the returns.'],
];

/** Newest first. */
export const sampleJobs = () =>
  JOBS.map(([slug, author, title, price_range, tags, skills, description], index): KeptJob => ({
    _id: `job-${slug}`,
    title,
    description,
    price_range,
    job_tags: tags.split(','),
    skills: skills.split(','),
    deadline_time: 30,
    spaces: spacesFor('careers'),
    createdAt: minutesAgo(190 + index * 1733),
    author: cast[author],
    applicants: slug === 'intern' ? [cast.kabir] : [],
  }));

function jobView({ author, applicants, ...job }: KeptJob, { state }: Call): JobOpportunityRecord {
  const { firstName = '', lastName = '', picture = '' } = state.members.find(({ id }) => id === author) ?? {};
  return { ...job, user_details: { first_name: firstName, last_name: lastName, profile_pic_url: picture } };
}

export const jobAnswers: CommunityAnswers = {
  jobsFetch({ space_id, ...page }, call) {
    const open = inSpace(call.state.jobs, space_id).filter(({ deadline_time }) => deadline_time !== 0);
    return { data: pageOf(open, page).map((job) => jobView(job, call)), total: open.length };
  },

  fetchSingleOpportunity({ opportunityid }, call) {
    const job = findById(call.state.jobs, opportunityid, 'job');
    const userapplieddata = job.applicants.includes(call.member().id) ? [{ status: 'applied' }] : [];
    return { data: jobView(job, call), userapplieddata };
  },

  applySingleOpportunity({ opportunityid }, { state, member }) {
    if (!member().profile.user_cv) throw new Refusal(400, { message: 'no_cv_found' });
    findById(state.jobs, opportunityid, 'job').applicants.push(member().id);
    return {};
  },

  jobOppurtunityCreate({ space_id, ...job }, { state, member }) {
    state.jobs.unshift({ ...job, _id: randomUUID(), createdAt: minutesAgo(0), author: member().id, applicants: [] });
    return {};
  },

  jobOppurtunityUpdate({ space_id, ...job }, { state }) {
    Object.assign(findById(state.jobs, job._id, 'job'), job);
    return {};
  },

  jobOppurtunityDelete: ({ _id }, { state }) => removeById(state.jobs, _id, 'job'),
};
