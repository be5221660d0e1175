/** @jest-environment node */
import { beforeEach, expect, jest, test } from '@jest/globals';

import { MINUTE } from '../src/lib/units';
import { cast } from './account/cast';
import type { AccountAnswers, CommunityAnswers } from './answer';
import { areas } from './areas';
import type { Face } from './pictures';
import { createRouter } from './router';
import { createState } from './state';

const answers = Object.assign(
  {},
  ...areas.flatMap(({ accountAnswers, communityAnswers }) => [...accountAnswers, ...communityAnswers]),
) as Record<string, (body: object, call: object) => object>;
const { findPage } = createRouter(areas);

jest.useFakeTimers({ now: new Date('2026-03-02T12:00:00') });

let state = createState();
beforeEach(() => void (state = createState()));

const callBy = (face: Face) => ({ state, member: () => state.members.find(({ id }) => id === cast[face])! });

/** Calls an endpoint. */
const ask = (face: Face, name: keyof AccountAnswers | keyof CommunityAnswers, body: object = {}) =>
  answers[name]!(body, { ...callBy(face), communityId: state.community.id });

/** Submits a web page's form. */
const submit = (face: Face, path: string, form = {}) =>
  findPage(path)!({
    ...callBy(face),
    method: 'POST',
    url: new URL(path, 'http://localhost'),
    form: new URLSearchParams(form),
  });

const rightsOf = (face: Face) => ask(face, 'getCommunityDetailsRolesV2', { space_id: 'space-markets' });
const metadataOf = (face: Face) => ask(face, 'fetchUserSettings', { type: 'profilesettings' });
const inStore = (name: string) => ({
  isListed: JSON.stringify(ask('omar', 'offerings', { offering_types: [] })).includes(name),
});

const reward = { isActive: true, affiliationCut: '10' };
const lockedMessage = { visibleMessageText: 'For your eyes', messagePrice: 1000, affiliateData: reward };
const webinar = { title: 'Tomorrow', fees: '1000', affiliateData: reward };
const right = (key: string) => ({ key, label: '', value: false });

test.each<[string, change: () => unknown, seen: () => object, expected: Record<string, unknown>]>([
  [
    'a feed without comments',
    () =>
      ask('ishaan', 'updateFeedSpace', {
        space_id: 'space-markets',
        updated_role_object: { can_comment_on_post: false },
      }),
    () => rightsOf('kabir'),
    { data: { follower_roles: { can_comment_on_post: false, can_create_events: false } } },
  ],
  [
    'an open member list',
    () => ask('ishaan', 'updateCommunityPermissions', { permissions: { can_user_access_member_list: true } }),
    () => rightsOf('kabir'),
    { data: { follower_roles: { can_user_access_member_list: true } } },
  ],
  [
    'no support chat',
    () => ask('ishaan', 'updateCommunityPermissions', { permissions: { can_user_dm_creator: false } }),
    () => metadataOf('kabir'),
    { comm_metadata: { roles: { can_user_dm_creator: false, can_user_dm_user: true } } },
  ],
  [
    "a moderator's rights",
    () => ask('ishaan', 'saveModeratorRoles', { moderator_permissions: [right('can_moderate_banners')] }),
    () => rightsOf('meera'),
    { data: { follower_roles: { can_moderate_banners: false, can_create_news: true } } },
  ],
  [
    'a new feed, whose news somebody has to write first',
    () => ask('ishaan', 'createFeedSpace', { enabled_plugins: [{ key: 'news', enabled: true }] }),
    () => ask('ishaan', 'fetchBottomTabs', { space_id: state.spaces.at(-1)!.space_id }),
    { data: expect.arrayContaining([expect.objectContaining({ value: 'news' })]) },
  ],
  [
    'a locked message in a chat, which the store leaves out',
    () => ask('ishaan', 'sendLockedMessage', { ...lockedMessage, channelID: 'direct-creator' }),
    () => inStore('For your eyes'),
    { isListed: false },
  ],
  [
    'a private channel, which the store leaves out',
    () =>
      ask('ishaan', 'editChannel', { channelID: 'channel-paid', updateType: 'updateviewflag', viewFlag: 'Private' }),
    () => inStore('Morning calls'),
    { isListed: false },
  ],
  [
    'a channel in a package, which has no plans of its own',
    () =>
      ask('ishaan', 'addToPackages', {
        offering_id: 'channel-paid',
        ship_ids_to_add: ['ship-tax'],
        ship_ids_to_remove: [],
      }),
    () => ask('kabir', 'fetchChannelDetailsFromID', { channelID: 'channel-paid' }),
    { channelData: { c_plan_array: [], c_des: expect.stringContaining('Tax season') } },
  ],
  [
    'an affiliate reward, of which the platform keeps its share, and a webinar, which is published',
    () => [ask('ishaan', 'createWebinarRequest', webinar), jest.advanceTimersByTime(MINUTE)],
    () => ask('kabir', 'getWebinarFromId', { webinarID: state.webinars[0]!._id }),
    { webinarData: { c_status: 'PublishedAndSelling', affiliateData: { affiliation_reward_value: 75 } } },
  ],
])('members get what the creator has set: %s', (_what, change, seen, expected) => {
  change();
  expect(seen()).toMatchObject(expected);
});

test('a call is booked within the hours, with the answer, and stays paid after a cancellation', () => {
  const booking = () => state.bookings.find(({ memberId }) => memberId === cast.omar);
  const page = '/checkout/ishaan/service/tax';
  submit('omar', page, { answer: 'My rent' });
  // The first slot on a Tuesday is at 4 PM.
  expect(booking()).toMatchObject({ callTime: new Date('2026-03-03T16:00:00').toISOString(), price: 500 });
  expect(booking()!.answers).toMatchObject([{ answer: 'My rent' }]);

  ask('ishaan', 'cancelBooking', { bookingId: booking()!.bookingId });
  expect(ask('ishaan', 'getAllUpComingBookings', { limit: 50, offset: 0 })).not.toMatchObject({
    upcomingBookings: expect.arrayContaining([expect.objectContaining({ purchasedUserName: 'Omar Farouk' })]),
  });
  submit('omar', page);
  expect(booking()!.callTime).not.toBe('');
  expect(state.sales.map(({ amount }) => amount)).toEqual([500, 0]);
  expect(ask('ishaan', 'getSingleService', { serviceId: '1v1-tax' })).toMatchObject({ data: { slots_booked: 65 } });
});

test('the membership opens what it promises, and a renewal adds to the time that is left', () => {
  const idsIn = (name: keyof CommunityAnswers) => JSON.stringify(ask('omar', name)).match(/"_id":"[^"]+/g);
  const buy = (plan: string) => submit('omar', `/site/pick-package/year?planID=plan-${plan}`);
  const membership = () => ask('omar', 'fetchPackage', { ref_code: 'year' });
  buy('yearly-11999');
  expect(idsIn('coursesPurchases')).toEqual(idsIn('coursesProducts'));
  expect(idsIn('zoveGCPurchases')).toEqual(idsIn('zoveGCProducts'));
  expect(state.webinars.every(({ buyers }) => buyers.includes(cast.omar))).toBe(true);
  expect(membership()).toMatchObject({ data: { expiry: expect.stringContaining('2027-03-02') } });
  buy('monthly-1499');
  const end = expect.stringContaining('2027-04-01');
  expect(membership()).toMatchObject({ data: { expiry: end } });
  const refCode = 'channel-paid';
  expect(ask('omar', 'fetchChannelDetailsFromRefCode', { refCode })).toMatchObject({
    onlyAddedByAdmin: false,
    currentSubObj: { end_at: end },
  });
});
