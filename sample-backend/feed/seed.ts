import type { FeedBanner } from '../../src/api/community/banners';
import type { UpcomingEvent } from '../../src/api/community/events';
import type { FeedOfferingItem } from '../../src/api/community/feed';
import type { Testimonial } from '../../src/api/community/testimonials';
import { samplePosts } from '../posts/seed';
import { minutesAgo, post } from '../posts/store';

const HOUR = 3_600_000;
const HOST = 'community.example';

function event(slug: string, title: string, inHours: number, more: Partial<UpcomingEvent> = {}): UpcomingEvent {
  const start_time = (Math.floor(Date.now() / HOUR) + inHours) * HOUR;
  const url_prefix = `${HOST}/${more.offline_event ? 'events' : 'webinar'}/`;
  return { id: `event-${slug}`, title, start_time, end_time: start_time + 2 * HOUR, url_prefix, slug, ...more };
}

const events = () => [
  event('opening-bell', 'Opening bell: the week ahead', 0, { is_recurring: true }),
  event('balance-sheets', 'Reading a balance sheet in twenty minutes', 5),
  event('pune', 'Members meet in Pune', 72, { offline_event: true }),
];

const banner = (id: string, picture: number, target: object) =>
  ({
    id,
    image: `/media/picture-${picture}.jpg`,
    spaces: ['space-markets'],
    show_list: false,
    ...target,
  }) as FeedBanner & { id: string };

const banners = () => [
  banner('banner-course', 2, {
    offering_type: 'course',
    offering: { _id: 'course-options', url_prefix: `${HOST}/courses/`, slug: 'options' },
  }),
  banner('banner-guidelines', 3, { offering_type: 'community_guidelines', offering: {} }),
];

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
    title: 'Swing traders, daily setups',
    description:
      'Three charts every morning before the open, with entry, stop and the reason for both. On Fridays we go through the trades that went wrong, mine first.',
    min_plans: { channelPeriod: 'monthly', channelPrice: 499 },
  }),
  offering('1v1', 'service', 'review', {
    title: 'A second look at your portfolio',
    price: 1500,
    duration: 30,
    service_type: 'video_call',
    link: `${HOST}/ishaan/service/review`,
  }),
];

const testimonial = (
  name: string,
  designation: string,
  text: string,
  more: Partial<Testimonial> = {},
): Testimonial => ({
  id: `testimonial-${name}`,
  foreign_id: `testimonial-${name}`,
  community_id: '',
  space_id: 'space-markets',
  spaces: ['space-markets'],
  text,
  rating: 5,
  media: [],
  user_obj: { name, designation, profile_pic: '' },
  created_at: minutesAgo(9000),
  approval_datetime: minutesAgo(8000),
  ...more,
});

const testimonials = () => [
  testimonial(
    'Nisha Verma',
    'Architect',
    'I used to buy whatever was in the news. Now I have a plan, and I sleep through the red days.',
  ),
  testimonial('Farhan Ali', 'Teacher', 'My first year, in one minute.', {
    media: [{ url: '/media/video.mp4', thumbnail_url: '/media/poster.jpg', media_type: 'video/mp4' }],
  }),
  testimonial('Leela Nair', 'Runs a bakery', 'The holiday that the savings plan paid for.', {
    rating: 4,
    media: [{ url: '/media/picture-4.jpg', media_type: 'image/jpeg' }],
  }),
];

/** What stands around and between the posts of the first space. */
export const sampleFeed = () => ({
  events: events(),
  banners: banners(),
  offerings: offerings(),
  testimonials: testimonials(),
});

/** The sample posts of the first space over and over, each copy under an id of its own. */
export function manyPosts(count: number) {
  const originals = samplePosts();
  const models = originals.filter(({ spaces, is_deleted }) => spaces.includes('space-markets') && !is_deleted);
  const copies = Array.from({ length: count - models.length }, (_, index) => {
    const { foreign_id, share_url, ...model } = structuredClone(models[index % models.length]!);
    return post({ ...model, activity_id: `a${1000 + index}`, isPinned: false, created_at: minutesAgo(20_000 + index) });
  });
  return [...originals, ...copies];
}
