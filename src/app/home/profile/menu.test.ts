import { createStore } from '@/state/store';

import { menuOf } from './menu';

const state = createStore().getState();

const feed = { value: 'feed', label: 'Feed' };

const labels = (member: object, roles: Record<string, unknown> = {}, community: object = {}) =>
  menuOf({
    ...state,
    communityMetadata: { show_leaderboard: true, has_spaces: true, bottom_tabs: [feed], ...member },
    community: { ...community, follower_roles: { name: 'USER', ...roles } },
  }).flatMap(({ heading, rows }) => [...(heading ? [`[${heading}]`] : []), ...rows.map(({ label }) => label)]);

const tabs = [feed, ...['events', 'news', 'testimonials'].map((value) => ({ value, label: value }))];

test.each([
  ['a member', labels({ userRole: 'USER' }), ['My Profile', 'Leaderboard', 'Guidelines', 'Coins Ledger']],
  [
    'a subscriber without spaces',
    labels({
      userRole: 'USER',
      has_spaces: false,
      show_leaderboard: false,
      is_master_subscription_enabled: true,
      user_purchased_master_package: true,
    }),
    ['My Profile', 'Subscription Status', 'Guidelines', 'Bookmarks'],
  ],
  [
    'the owner',
    labels({ isOwner: true, userRole: 'ADMIN', bottom_tabs: tabs }, {}, { device_limit_enabled: true }),
    [
      ...['My Profile', 'Feed Banners', 'Super Thanks', '[Plugins]', 'Add an Event', 'Testimonials'],
      ...['[Settings]', 'Moderator Settings', 'Assistant Moderator Settings', 'Leaderboard Settings', 'Device Limit'],
      ...['[Members]', 'Leaderboard'],
    ],
  ],
  [
    'a moderator',
    labels(
      { userRole: 'MODERATOR', bottom_tabs: tabs },
      { name: 'COMMUNITY_MODERATOR', can_create_news: true, can_view_reported_post: true },
    ),
    [
      ...['My Profile', 'Leaderboard', 'Guidelines', '[Plugins]', 'News Listing', 'Add News', 'Testimonials'],
      ...['[Moderation]', 'Reported Post', 'Reported Comments'],
    ],
  ],
])('the menu of %s', (_who, shown, expected) => expect(shown).toEqual(expected));

test.each<[string, object]>([
  ['hides its feeds', { permissions: { hide_feed: true } }],
  ['has no feed among its tabs', { bottom_tabs: [] }],
  ['has a side panel of its own', { sidePanel: [{ name: 'Help', key: 'helpCentre' }] }],
])('the menu has the bookmarks in a community that %s', (_which, member) =>
  expect(labels(member)).toContain('Bookmarks'),
);
