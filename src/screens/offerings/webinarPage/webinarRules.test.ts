import type { WebinarRecord } from '@/api/account/webinars';

import { accessOf, dateLine, openEvent, previewVideos, recordingsFrom, webinarOf } from './webinarRules';

const record = (more?: object) =>
  ({ _id: 'w', title: 'Tax', c_status: 'PublishedAndSelling', c_published_flag: true, ...more }) as WebinarRecord;

const master = { is_master_subscription_enabled: true, package_url: 'https://package.example' };
const holder = { ...master, user_purchased_master_package: true };
const free = { state: { free_for_premium_users: true } };
const joined = { automation_data: { uniqueLink: 'https://meet.test/j' } };

test.each([
  [{}, {}, 'visitor', 'ticket'],
  [{ c_status: 'Completed' }, {}, 'visitor', undefined],
  [{ isOwner: true, isPurchased: true }, {}, 'owner', undefined],
  [{ ...free, ...joined }, master, 'visitor', 'masterSubscription'],
  [{}, { is_master_subscription_enabled: true }, 'visitor', undefined],
  [{ ignore_from_master_subscription: true }, holder, 'visitor', 'ticket'],
  [{}, holder, 'visitor', 'ticket'],
  [free, holder, 'visitor', 'ticket'],
  [{ ...free, ...joined }, holder, 'buyer', undefined],
])('%j in the community %j: a %s, offered %p', (more, community, role, offer) => {
  const access = accessOf(record(more), community);
  expect([access.role, access.offer]).toEqual([role, offer]);
});

test.each([
  [{ free_for_premium_users: true }, holder, true],
  [{ only_for_premium_members: true, is_free: true }, holder, true],
  [{ available_for_all_users: true }, holder, false],
  [{ only_for_premium_members: true, is_free: true }, master, false],
])('%j in the community %j: included %p', (state, community, expected) => {
  expect(accessOf(record({ state }), community).isIncluded).toBe(expected);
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
