/*
 * Builds what surrounds the posts of the first space, and pads that space with copies for trying
 * out long feeds. The sections are made anew on each call, so event times are relative to that
 * moment.
 */
import type { UpcomingEvent } from '../../src/api/community/events';
import type { FeedOfferingItem } from '../../src/api/community/feed';
import { HOUR } from '../../src/lib/units';
import { sampleBanners } from '../community/banners';
import { sampleTestimonials } from '../community/testimonialSeed';
import { hoursUntilSession, minutesAgo } from '../time';
import { samplePosts } from './seed';
import { post } from './store';

const HOST = 'community.example';

function event(slug: string, title: string, inHours: number, more: Partial<UpcomingEvent> = {}): UpcomingEvent {
  // Counts from the start of the current hour in UTC. At 10:40, 0 hours gives 10:00 with an end at
  // 12:00, so the event is already running, and 3 hours gives 13:00.
  const start_time = (Math.floor(Date.now() / HOUR) + inHours) * HOUR;
  const url_prefix = `${HOST}/webinar/`;
  return { id: `event-${slug}`, title, start_time, end_time: start_time + 2 * HOUR, url_prefix, slug, ...more };
}

/** The webinars of the events strip. The answer adds the upcoming offline events. */
const events = () => [
  event('opening-bell', 'Opening bell: the week ahead', 0, { is_recurring: true }),
  event('balance-sheets', 'Reading a balance sheet in twenty minutes', hoursUntilSession()),
];

/**
 * The id joins type and code unless `more` brings its own, as the group does with 'group-swing'.
 */
const offering = (type: string, path: string, code: string, more: Partial<FeedOfferingItem>): FeedOfferingItem => ({
  _id: `${type}-${code}`,
  type,
  creator_name: 'Ishaan Dravenholt',
  c_url_prefix: `${HOST}/${path}/`,
  c_url_identifier: code,
  ...more,
});

const offerings = () => [
  offering('course', 'courses', 'options', {
    title: 'Options from the ground up',
    price: 4999,
    no_of_lessons: 24,
    language: 'English',
    available_on_desktop: true,
    available_on_mobile: true,
  }),
  offering('webinar', 'webinar', 'budget', {
    title: 'The budget and your money',
    price: 299,
    language: 'Hindi',
    date: minutesAgo(-3 * 24 * 60),
  }),
  offering('whatsapp_group', 'g', 'swing', {
    _id: 'group-swing',
    title: 'Swing traders, daily setups',
    description:
      'Three charts every morning before the open, with entry, stop and the reason for both. On Fridays we go through the trades that went wrong, mine first.',
    min_plans: { channelPeriod: 'monthly', channelPrice: 799 },
  }),
  offering('1v1', 'service', 'review', {
    title: 'A second look at your portfolio',
    price: 1500,
    duration: 30,
    service_type: 'video_call',
  }),
];

/** The sections above and between the posts of the first space. */
export const sampleFeed = () => ({
  events: events(),
  banners: sampleBanners(),
  offerings: offerings(),
  testimonials: sampleTestimonials(),
});

/** Fills the first space to `count` posts with copies of the sample posts. */
export function manyPosts(count: number) {
  const originals = samplePosts();
  // Deleted posts and those of other spaces are not copied, but they stay in the result.
  const models = originals.filter(({ spaces, is_deleted }) => spaces.includes('space-markets') && !is_deleted);
  // `count` includes the models: with 30 of them, 100 asks for 70 copies. A count below the number
  // of models makes no copies and removes nothing.
  const copies = Array.from({ length: count - models.length }, (_, index) => {
    // The models are used in turn, and cloned deeply so that a change to a copy's comments or
    // likes does not reach the original. The two fields taken out belong to the original post.
    const { foreign_id, share_url, ...model } = structuredClone(models[index % models.length]!);
    // Ids from a1000 upwards stay clear of the written samples. Copies are never pinned, and each
    // is a minute older than the one before, starting at almost 14 days.
    return post({ ...model, activity_id: `a${1000 + index}`, isPinned: false, created_at: minutesAgo(20_000 + index) });
  });
  return [...originals, ...copies];
}
