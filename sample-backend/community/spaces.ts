/*
 * Answers requests about a community's feeds and works out what members may post in them. The
 * feeds sit in a list on the state and their posting rights in a separate map keyed by feed id, so
 * creating or updating a feed writes to both. Reading details and updating share one lookup, which
 * refuses an unknown id with a 404.
 */
import type { SpacePermissions, SpacePlugin } from '../../src/api/community/spaces';
import { type CommunityAnswers, Refusal } from '../answer';
import type { State } from '../state';

export const defaultPlugins = (): SpacePlugin[] => [
  { key: 'events', value: 'Events', enabled: true },
  { key: 'news', value: 'News', enabled: true },
  { key: 'testimonials', value: 'Testimonials', enabled: true },
  { key: 'jobs', value: 'Jobs', enabled: false },
];

/**
 * Fallback for a feed that has no entry in spaceRights: nothing is forbidden until rights are
 * stored.
 */
const EVERYTHING: SpacePermissions = {
  can_create_post: true,
  can_create_poll: true,
  can_create_qna: true,
  can_create_question: true,
  can_comment_on_post: true,
};

/** What ordinary members may post in a feed. */
export const postingRights = ({ spaceRights }: State, spaceId = '') => spaceRights[spaceId] ?? EVERYTHING;

function spaceOf({ spaces }: State, id: string) {
  const space = spaces.find(({ space_id }) => space_id === id);
  if (!space) throw new Refusal(404, { message: 'There is no such feed.' });
  return space;
}

export const spaceAnswers: CommunityAnswers = {
  fetchSpacePlugins: () => ({ data: { is_default_plugins: true, enabled_plugins: defaultPlugins() } }),

  fetchSpaceDetails: ({ space_id }, { state }) => ({
    data: {
      space_details: spaceOf(state, space_id),
      user_role_details: { _id: `role-${space_id}`, ...postingRights(state, space_id) },
      is_redirection_needed_on_package_crud_page: false,
    },
  }),

  createFeedSpace({ permissions, ...content }, { state }) {
    // The id is taken from the count before the push: with two feeds in the list, the new one is
    // space-3.
    const space = { ...content, space_id: `space-${state.spaces.length + 1}` };
    // What the community had without feeds is in its first one.
    if (!state.spaces.length)
      for (const item of [...state.posts, ...state.feed.banners]) item.spaces = [space.space_id];
    state.spaces.push(space);
    state.spaceRights[space.space_id] = permissions;
    return { data: { ...space, is_redirection_needed_on_package_crud_page: true } };
  },

  updateFeedSpace({ space_id, update_obj, updated_role_object }, { state }) {
    // Comes first because the lookup throws for an unknown id, so no rights are stored for a feed
    // that doesn't exist.
    Object.assign(spaceOf(state, space_id), update_obj);
    state.spaceRights[space_id] = updated_role_object;
    return {};
  },
};
