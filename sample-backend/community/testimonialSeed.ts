/*
 * Builds the sample testimonials of one feed from two compact tables, one of published entries and
 * one of submissions awaiting approval. Each row is expanded into a full record by a single
 * function, which receives the row, an id and an age in days. The id prefix carries the status: a
 * live id gets an approval time, any other id an empty one. Ages grow with the position in each
 * table, and the submissions, all younger, are placed in front, so the joined list runs from
 * newest to oldest without sorting.
 */
import type { Testimonial, TestimonialMedia } from '../../src/api/community/testimonials';
import { brand } from '../brand';
import { cover, type Face, portrait, type Subject } from '../pictures';
import { minutesAgo } from '../time';

/**
 * One table row. The order of the fields matters, since they are unpacked by position; a text may
 * be empty when the media speaks for itself, and the last element is left out when there is
 * neither face nor media.
 */
type Entry = [name: string, designation: string, rating: number, text: string, more?: Extras];
/**
 * Both are optional on their own: without a face the profile picture becomes an empty string, and
 * without media the record gets an empty list.
 */
type Extras = { face?: Face; media?: TestimonialMedia };

/**
 * The media type is fixed here, so it has to match the format of the files that cover points to.
 */
const picture = (subject: Subject) => ({ url: cover(subject), media_type: 'image/webp' });
/**
 * All sample videos play the same file. The subject only changes the query, which gives each its
 * own URL, and the still image shown as thumbnail.
 */
const video = (poster: Subject) => ({
  url: `/media/video.mp4?about=${poster}`,
  thumbnail_url: cover(poster),
  media_type: 'video/mp4',
});

// prettier-ignore
const live: Entry[] = [
  ['Nisha Verma', 'Architect', 5, 'I used to buy whatever was in the news. Now I have a plan, and I sleep through the red days.', { face: 'nisha' }],
  ['Farhan Ali', 'Teacher', 5, 'My first year, in one minute.', { face: 'farhan', media: video('growth') }],
  ['Sana Qureshi', 'Runs a bakery', 4, 'The holiday that the savings plan paid for.', { face: 'sana', media: picture('retirement') }],
  ['Devika Menon', 'Paediatric nurse', 5, 'Night shifts leave no time for charts. Twenty minutes here each Sunday keep me on track, and for the first time I have six months of expenses put aside.'],
  ['Harpreet Gill', 'Civil engineer', 5, 'We did the sums together before I signed. The keys came in March.', { media: picture('property') }],
  ['Lakshminarayanan Iyer', 'Retired bank officer', 4, 'Thirty years behind a counter, and I still learn something every week. People here disagree politely and bring their numbers, which is rarer than it should be.'],
  ['Zoya Merchant', 'Illustrator', 5, '', { media: picture('savings') }],
  ['Tenzin Dorjee', 'Trek leader', 4, 'My income arrives in two seasons and my bills in twelve months. The budget for uneven earnings is the first one that has survived a whole winter with me.'],
  ['Anjali Bose', 'Doctoral student', 5, 'Started with five hundred a month from my stipend. I have not missed one yet.', { media: picture('students') }],
  ['Joseph Mathew', 'Pharmacist', 3, 'Some threads go over my head, and I wish there were more for beginners. Even so, I cancelled two policies that I never needed and finally understand the third.'],
  ['Pooja Nair', 'Product designer', 5, '', { media: video('careers') }],
  ['Imran Shaikh', 'Owns a print shop', 4, 'Filed on time, by myself, and got a refund on top of it.', { media: picture('taxes') }],
  ['Ritu Saxena', 'Lawyer', 5, 'I came for tips and was told, kindly, that there would be none. What I got instead was a way to think about risk, and it has been worth more than any tip.'],
  ['Manoj Pillai', 'Ship engineer', 5, 'How I look after my portfolio from the middle of the ocean.', { media: video('world') }],
];

// prettier-ignore
const submissions: Entry[] = [
  ['Sana Qureshi', 'Runs a bakery', 5, 'A year on, the bakery has an account of its own and I pay myself a salary. It sounds like a small thing, but I finally know what the shop really earns.', { face: 'sana' }],
  ['Kabir Sethi', 'Software tester', 4, 'Met the people behind the names at last. Same warmth, better coffee.', { face: 'kabir', media: picture('meetup') }],
  ['Leela Kapadia', 'Dentist', 5, 'What changed for me after the course, in my own words.', { face: 'leela', media: video('talk') }],
  ['Asha Rao', 'Analyst', 5, '', { face: 'asha', media: picture('reading') }],
  ['Rohan Bhatt', 'Sales manager', 4, '', { face: 'rohan', media: video('markets') }],
  ['Gauri Kulkarni', 'Music teacher', 5, 'My father handled the money until he no longer could. This group helped me find every account, close the useless ones and explain the rest to my mother.'],
  ['Naveen Reddy', 'Delivery partner', 5, 'The last card is paid off. It took nineteen months and a lot of cheering.', { media: picture('cards') }],
  ['Shirin Daruwala', 'Translator', 3, 'The live sessions are excellent, though they always fall on my busiest evening. The recordings make up for it, and my questions still get an answer next day.'],
  ['Bhaskar Das', 'Tea grower', 4, 'Our savings were all in one metal. Now they are spread over four baskets.', { media: picture('gold') }],
  ['Maya Fernandes', 'Chef', 5, '', { media: picture('coffee') }],
  ['Arvind Joshi', 'Chartered accountant', 4, 'I send my younger clients here before our first meeting. They arrive knowing what an expense ratio is, and we can spend the hour on what matters to them.'],
  ['Kiran Thapa', 'Founder', 5, 'Why I built my emergency fund before I built my company.', { media: video('founders') }],
  ['Yasmin Khan', 'Physiotherapist', 5, 'When the market fell last spring I wanted to sell everything. I asked here first, got eleven calm answers within the hour, and went for a long walk instead.'],
];

/**
 * Minutes in a day, because minutesAgo counts in minutes while the ages below are in days.
 */
const DAY = 24 * 60;

/**
 * Expects daysOld to be at least 1 for a live id, or the approval would lie in the future. The
 * callers keep to this: live ages start at 6 and rise by 5, while submissions run from 0.3 to 4.3
 * days and get no approval time.
 */
function testimonial([name, designation, rating, text, more]: Entry, id: string, daysOld: number): Testimonial {
  // For live-1, daysOld is 6: created 8640 minutes ago and approved 7200 minutes ago, one day
  // later. For waiting-1 it is 0.3, which is 432 minutes, and approval_datetime stays empty.
  return {
    id,
    foreign_id: `testimonial:${id}`,
    community_id: brand.community_id,
    space_id: 'space-markets',
    spaces: ['space-markets'],
    text,
    rating,
    media: more?.media ? [more.media] : [],
    user_obj: { name, designation, profile_pic: more?.face ? portrait(more.face) : '' },
    created_at: minutesAgo(daysOld * DAY),
    approval_datetime: id.startsWith('live') ? minutesAgo((daysOld - 1) * DAY) : '',
  };
}

/** Newest first. */
export const sampleTestimonials = () => [
  ...submissions.map((entry, index) => testimonial(entry, `waiting-${index + 1}`, 0.3 + index / 3)),
  ...live.map((entry, index) => testimonial(entry, `live-${index + 1}`, 6 + index * 5)),
];
