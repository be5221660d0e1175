import { randomUUID } from 'node:crypto';

import type { FeedBanner, SavedBanner } from '../../src/api/community/banners';
import type { Member } from '../account/members';
import type { CommunityAnswers } from '../answer';
import { asSoldNow } from '../catalog/entries';
import { buysSingly } from '../network/membership';
import { banner } from '../pictures';
import type { State } from '../state';

const feedBanner = (name: Parameters<typeof banner>[0], target: object) =>
  ({
    id: `banner-${name}`,
    image: banner(name),
    spaces: ['space-markets'],
    show_list: false,
    ...target,
  }) as FeedBanner & { id: string };

export const sampleBanners = () => [
  feedBanner('course', {
    offering_type: 'course',
    offering: {
      _id: 'course-options',
      title: 'Options from the ground up',
      url_prefix: 'community.example/courses/',
      slug: 'options',
    },
  }),
  feedBanner('guidelines', { offering_type: 'community_guidelines', offering: {} }),
];

export const withIds = (banners: FeedBanner[]) => banners.map((each) => ({ ...each, id: each.id ?? randomUUID() }));

const bannersIn = ({ feed }: State, spaceId?: string) =>
  feed.banners.filter(({ spaces }) => !spaceId || spaces.includes(spaceId));

/** The banners of a space, or of a community without them, as this member gets them. */
export function shownBanners(state: State, viewer: Member, spaceId?: string) {
  const banners = bannersIn(state, spaceId).filter(
    ({ offering_type, offering }) => offering_type !== 'course' || asSoldNow([offering], state, viewer).length,
  );
  if (!buysSingly(state, viewer)) return banners;
  return banners.map((one): SavedBanner =>
    one.offering_type === 'course'
      ? { ...one, offering: { ...one.offering, ignore_from_master_subscription: true } }
      : one,
  );
}

export const bannerAnswers: CommunityAnswers = {
  fetchFeedBanners: ({ space_id }, { state, member }) => ({ data: shownBanners(state, member(), space_id) }),
  fetchBannersToSort: ({ space_id }, { state }) => ({ data: bannersIn(state, space_id) }),

  addFeedBannersV2({ feed_banner }, { state }) {
    state.feed.banners.unshift(...withIds(feed_banner));
    return {};
  },

  editFeedBanners({ feed_banner }, { state }) {
    state.feed.banners = withIds(feed_banner);
    return {};
  },

  /** The list holds one space's banners; the others stay. */
  editFeedBannersV2({ feed_banner }, { state: { feed } }) {
    feed.banners = withIds(feed.banners.map((old) => feed_banner.find(({ id }) => id === old.id) ?? old));
    return {};
  },

  updateSortedBanners({ offering_data }, { state }) {
    const placeOf = ({ id }: FeedBanner) => offering_data.find(({ _id }) => _id === id)?.sort_order ?? 0;
    state.feed.banners.sort((a, b) => placeOf(a) - placeOf(b));
    return {};
  },
};
