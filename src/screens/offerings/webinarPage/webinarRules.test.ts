import type { WebinarRecord } from '@/api/account/webinars';

import { dateLine, openEvent, previewVideos, recordingsFrom, viewerOf, webinarOf } from './webinarRules';

const record = (more?: object) =>
  ({ _id: 'w', title: 'Tax', c_status: 'PublishedAndSelling', c_published_flag: true, ...more }) as WebinarRecord;

const master = { is_master_subscription_enabled: true, package_url: 'https://package.example' };
const holder = { ...master, user_purchased_master_package: true };
const free = { state: { free_for_premium_users: true } };
const premiumOnly = { state: { only_for_premium_members: true, is_free: true } };
const joined = { automation_data: { uniqueLink: 'https://meet.test/j' } };

test.each([
  [{}, {}, 'visitor', 'buy'],
  [{ isOwner: true, isPurchased: true }, {}, 'owner', 'open'],
  [{ ...free, ...joined }, master, 'visitor', 'subscribe'],
  [{ fees: 0 }, master, 'visitor', 'buy'],
  [{}, { is_master_subscription_enabled: true }, 'visitor', 'closed'],
  [{ ignore_from_master_subscription: true }, holder, 'visitor', 'buy'],
  [{}, holder, 'visitor', 'buy'],
  [free, holder, 'visitor', 'included'],
  [{ ...free, ...joined }, holder, 'buyer', 'open'],
  [{ state: { available_for_all_users: true } }, holder, 'visitor', 'buy'],
  [premiumOnly, holder, 'visitor', 'included'],
  [premiumOnly, master, 'visitor', 'subscribe'],
])('%j in the community %j: a %s, whose way in is %p', (more, community, role, access) => {
  expect(viewerOf(record(more), community)).toMatchObject({ role, access });
});

const intro = { type: 'intro_video', url: 'intro' };
const media_object = [{ type: 'cover_video', url: 'cover' }];

test.each([
  [{}, []],
  [{ introUrl: intro, media_object }, ['intro']],
  [{ introUrl: { ...intro, type: 'image' }, media_object, lessons: [{}, { videoUrl: 'one' }] }, ['cover', 'one']],
])('%j previews %j', (more, urls) => {
  expect(previewVideos(record(more)).map(({ videoUrl }) => videoUrl)).toEqual(urls);
});

test('recordings play from the pressed one on, and survive a response without any', () => {
  const video_data = ['a', '', 'c'].map((url) => ({ url, imageUrl: 'i', duration: 1 }));
  const first = webinarOf(record({ isPurchased: true, recording_obj: { video_data } }));
  const { recordings, record: later } = webinarOf(record(), undefined, first);
  expect(later.isPurchased).toBe(true);
  expect(recordingsFrom(recordings, 0)).toEqual([
    { videoUrl: 'a', title: 'Webinar 1' },
    { videoUrl: 'c', title: 'Webinar 1' },
  ]);
  expect(recordingsFrom(recordings, 2)).toEqual([{ videoUrl: 'c', title: 'Webinar 3' }]);
});

test('names the date and the open event', () => {
  const date = '2024-09-04T20:30';
  expect([{ date }, { date, no_show_period: true }, {}].map((more) => dateLine(record(more)))).toEqual([
    'Webinar on Sep 4, 2024 8:30 PM',
    undefined,
    undefined,
  ]);
  expect(openEvent(record({ isOwner: true, isPurchased: true }))).toBe('Webinar Open as Craetor');
});
