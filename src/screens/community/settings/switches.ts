import type { CommunityPermissions, SettingsEdit } from '@/api/community/roles';
import type { RootState } from '@/state/store';

export const SAVE_FAILED = 'Unable to update settings,Please try again!';

export type Stored = Pick<RootState, 'communityMetadata' | 'activeComm' | 'spaces'>;
type Key = keyof CommunityPermissions;
type Community = Stored['communityMetadata'];

type Row = {
  key: Key;
  label: string;
  /** Switched off whenever this row is toggled. */
  child?: Key;
  isShown?: (values: CommunityPermissions, community: Community) => boolean;
};

// With feed spaces, each space has its own posting rights.
const withoutSpaces: Row['isShown'] = (_values, { has_spaces }) => !has_spaces;

const ROWS: Row[] = [
  { key: 'can_create_post', label: 'Allow users to create post in feed.', isShown: withoutSpaces },
  { key: 'can_create_poll', label: 'Allow users to post Poll in community.', isShown: withoutSpaces },
  { key: 'can_create_qna', label: 'Allow users to post Quiz in community.', isShown: withoutSpaces },
  { key: 'can_create_question', label: 'Allow users to post Question in community.', isShown: withoutSpaces },
  { key: 'can_comment', label: 'Allow users to post comments in community.', isShown: withoutSpaces },
  { key: 'can_user_dm_creator', label: 'Enable user chat support.' },
  { key: 'can_user_access_member_list', label: 'Allow user to view all members list in community' },
  { key: 'can_user_dm_user', label: 'Allow users to send direct message to each other' },
  { key: 'available_feed_type', label: 'Enable Top/Recent Feed Posts Section', child: 'recent_first' },
  {
    key: 'recent_first',
    label: 'Show recent posts first on the community feed, then top posts',
    isShown: (values) => !!values.available_feed_type,
  },
  {
    key: 'hide_past_webinar',
    label: 'Hide past events from user purchases',
    child: 'hide_past_webinar_with_no_recording',
    isShown: (_values, community) => !community.merge_events_webinars,
  },
  {
    key: 'hide_past_webinar_with_no_recording',
    label: 'Hide events with no recording',
    isShown: (values, community) => !community.merge_events_webinars && !values.hide_past_webinar,
  },
  { key: 'send_pn_to_creator_on_post', label: 'Send push notifications to admin when a user makes a post in any feed' },
  {
    key: 'send_pn_to_moderator_on_post',
    label: 'Send push notifications to moderators when a user makes a post in any feed',
  },
  { key: 'hide_members_count', label: 'Hide members count on the community landing page' },
  { key: 'hide_feed', label: 'Hide the feed on your community app and web app.' },
];

export const shownRows = (values: CommunityPermissions, community: Community) =>
  ROWS.filter(({ isShown }) => isShown?.(values, community) ?? true);

/** The changes that result from setting a row's switch. */
export const switched = ({ key, child }: Row, isOn: boolean): CommunityPermissions => ({
  [key]: isOn,
  ...(child && { [child]: false }),
});

/** Collects the switches' saved values, which are spread over the store. */
export function storedValues({ communityMetadata, activeComm }: Stored): CommunityPermissions {
  const { permissions, feedTypes = [] } = communityMetadata;
  return {
    ...permissions,
    available_feed_type: feedTypes.length > 0,
    recent_first: feedTypes.find(({ name }) => name === 'recent')?.order === 2,
    hide_past_webinar: !!activeComm.webinarConfig?.hide_past_webinar,
    hide_past_webinar_with_no_recording: !!activeComm.webinarConfig?.hide_past_webinar_with_no_recording,
    send_pn_to_creator_on_post: activeComm.sendPnToCreatorOnPost,
    send_pn_to_moderator_on_post: activeComm.sendPnToModeratorOnPost,
    hide_feed: activeComm.communitySettings?.hide_feed,
  };
}

export function settingsBody(values: CommunityPermissions, { communityMetadata, spaces }: Stored): SettingsEdit {
  const { can_user_dm_creator, can_user_access_member_list, can_user_dm_user, hide_members_count } = values;
  const feedTypes = [
    { name: 'recent', order: values.recent_first ? 2 : 1 },
    { name: 'top', order: values.recent_first ? 1 : 2 },
  ];
  const webinar_config = {
    hide_past_webinar: !!values.hide_past_webinar,
    hide_past_webinar_with_no_recording: !values.hide_past_webinar && !!values.hide_past_webinar_with_no_recording,
  };
  return {
    community_permissions: {
      available_feed_type: values.available_feed_type ? feedTypes : [],
      ...(!communityMetadata.merge_events_webinars && { webinar_config }),
      show_purchased_events_on_feed: values.show_purchased_events_on_feed ?? true,
      send_pn_to_creator_on_post: values.send_pn_to_creator_on_post,
      send_pn_to_moderator_on_post: values.send_pn_to_moderator_on_post,
      hide_feed: values.hide_feed,
    },
    permissions: communityMetadata.has_spaces
      ? { can_user_dm_creator, can_user_access_member_list, can_user_dm_user, hide_members_count }
      : values,
    space_id: spaces.activeSpace?.space_id,
  };
}
