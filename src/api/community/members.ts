/*
 * Types the community's member lists, the member search and the edits to a member's verification
 * and label. The two list calls share one request and one reply type, while the search pages by
 * offset and returns its matches under `results`.
 */
import type { PersonName } from '../records';
import { type CommunityPage, type Data, post, read } from '../row';

export type MemberMenuItem = {
  name: string;
  /**
   * Handlers should switch on this, not on `name`. Opposite actions have separate types but may
   * share a call: "verify" and "un_verify" both fit `editVerification`, with `verify` true or
   * false.
   */
  type: 'make' | 'make_support_agent' | 'block' | 'verify' | 'un_verify' | 'add_label' | 'remove_label';
};

export type MemberListEntry = {
  user_id: string;
  profile_obj: Partial<PersonName>;
  role_name: string;
  createdAt: string;
  is_verified?: boolean;
  profile_label?: string;
  profile_label_color?: string;
  work?: string;
  /**
   * Can be absent, in which case there is no menu to open.
   */
  three_dots?: MemberMenuItem[];
};

type MemberList = { list: MemberListEntry[] };

/** 1 sorts the oldest members first, -1 the newest. */
type MembersRequest = CommunityPage & { sort_order: 1 | -1 };

/** The members are in `users` or else in `list`. */
export type MembersReply = Partial<MemberList> & {
  /**
   * One level deeper than the plain form: read `users.list` first, then the top-level `list`, then
   * fall back to an empty array.
   */
  users?: MemberList;
  moderators?: MemberList;
  assistant_moderators?: MemberList;
  support_agents?: MemberList;
  total?: number;
};

export const memberRows = {
  searchCommunityMembers: read<
    { community_id: string; query: string; limit: number; offset: number },
    Data<{ results: MemberListEntry[]; has_next: boolean }>
  >('/api/community/follower/search_follower'),
  getCommunityMembers: read<MembersRequest, MembersReply>('/api/community/moderator_user/all'),
  getCommunityMembersForUsers: read<MembersRequest, MembersReply>('/api/community/user/all'),
  editVerification: post<{ user_id: string; verify: boolean }>('/api/community/follower/edit_user_profile/verify', {
    changes: ['people', 'feed'],
  }),
  /** Two empty strings remove the label. */
  editLabel: post<{ user_id: string; label: string; label_color: string }>(
    '/api/community/follower/edit_user_profile/label',
    { changes: ['people', 'feed'] },
  ),
};
