import type { BottomTab } from '../records';
import { type Data, get, post } from '../row';

/** `value` is the name to show. */
export type SpacePlugin = { key: string; value: string; enabled: boolean };

export type SpaceContent = {
  name: string;
  description: string;
  space_banner_url: string;
  enabled_plugins: SpacePlugin[];
};

/** One of the feeds that a community is divided into. */
export type Space = SpaceContent & { space_id: string };

/** What ordinary members may do in a space. */
export type SpacePermissions = Record<
  'can_create_post' | 'can_create_poll' | 'can_create_qna' | 'can_create_question' | 'can_comment_on_post',
  boolean
>;

type SpacesList = {
  all_spaces: Space[];
  pinned_space?: Space;
  /** The side drawer offers the list. */
  show_spaces_to_user: boolean;
};

export const spaceRows = {
  createFeedSpace: post<
    SpaceContent & { permissions: SpacePermissions },
    Data<Space & { is_redirection_needed_on_package_crud_page: boolean }>
  >('/api/community/v2/space/create_space', { changes: ['products', 'rights'] }),
  fetchBottomTabs: get<{ space_id?: string }, Partial<Data<BottomTab[]>>>('/api/community/v2/space/bottom_tabs', {
    via: 'apiClient',
  }),
  /** `role_id` is that of the space's details, or empty. */
  updateFeedSpace: post<{
    space_id: string;
    role_id: string;
    update_obj: SpaceContent;
    updated_role_object: SpacePermissions;
  }>('/api/community/v2/space/update_space', { changes: ['rights', 'products'] }),
  updateSpaceRoles: post('/api/community/v2/role/edit', { changes: ['rights'] }),
  fetchRolesPerSpace: get<object | void>('/api/community/v2/role/get/all', { via: 'apiClient' }),
  fetchSpaceDetails: get<
    { space_id: string; include_role_details: true },
    Data<{
      space_details: SpaceContent;
      user_role_details?: Partial<SpacePermissions> & { _id?: string };
      is_redirection_needed_on_package_crud_page: boolean;
    }>
  >('/api/community/v2/space/get_space', { via: 'apiClient' }),
  /** The plugins of a new space, where `is_default_plugins` is true. */
  fetchSpacePlugins: get<object | void, Data<{ is_default_plugins: boolean; enabled_plugins: SpacePlugin[] }>>(
    '/api/community/v2/space/get_enabled_plugins',
    { via: 'apiClient' },
  ),
  updatePinnedSpace: post<{ space_id: string }>('/api/community/v2/space/update_pinned_space', {
    changes: [],
    via: 'apiClient',
  }),
};

/** Wrapped by the hand-written functions in `byHand.ts`. */
export const spaceRowsByHand = {
  fetchAllSpaces: get<void, Data<SpacesList>>('/api/community/v2/space/get_all_spaces', { via: 'apiClient' }),
};
