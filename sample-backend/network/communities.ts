// The list of communities that builds without a white label show.
import type { LandingChannel, LandingCommunity } from '../../src/api/community/communities';
import type { CommunityRecord } from '../../src/api/records';
import type { Call, CommunityAnswers } from '../answer';
import { findChat } from '../chat/store';
import { COMMUNITY_IDENTIFIER } from '../community/profile';
import type { State } from '../state';

const CHATS = ['channel-public', 'group-free', 'channel-paid'];

function channelOf(state: State, id: string): LandingChannel[] {
  const chat = findChat(state, id);
  if (!chat) return [];
  const { name, image: c_pic, c_url: c_url_prefix, last_message_at } = chat.data;
  return [
    {
      channel_data: { _id: id, name, c_pic, c_url_prefix, member_count: chat.members.size, last_message_at },
      message: { text: chat.messages.findLast(({ text }) => text)?.text },
    },
  ];
}

function communitiesOf({ state, member }: Call) {
  const seeded = state.communities.map(({ communityDetails: { id, name, pic }, role_name }) => {
    const isSample = id === state.community.id;
    const otherCreator = role_name === 'ADMIN' ? member().id : `creator-of-${id}`;
    return {
      _id: id,
      community_id: id,
      name,
      community_pic: pic,
      member_count: isSample ? state.members.length : name.length * 7,
      community_type: 'FREE',
      community_url_identifier: isSample ? COMMUNITY_IDENTIFIER : id.replace('community-', ''),
      is_notified: true,
      created_by: isSample ? state.community.createdBy : otherCreator,
      channels: isSample ? CHATS.flatMap((chat) => channelOf(state, chat)) : [],
    } satisfies LandingCommunity;
  });
  const started = state.startedCommunities
    .filter(({ created_by }) => created_by === member().id)
    .map(({ terms, ...community }) => ({
      ...community,
      community_id: community._id,
      member_count: 1,
      community_type: terms?.community_type ?? 'FREE',
      is_notified: true,
      channels: [],
    }));
  return [...seeded, ...started];
}

/** The record of one of the member's other communities; undefined for the sample community. */
export function otherCommunity(id: string, call: Call) {
  const found = id !== call.state.community.id && communitiesOf(call).find(({ _id }) => _id === id);
  if (!found) return undefined;
  const { name, community_pic, created_by, community_url_identifier } = found;
  const owns = created_by === call.member().id;
  const follower_roles = { name: owns ? 'ADMIN' : 'USER', can_comment_on_post: true, can_create_post: owns } as const;
  return {
    name,
    community_pic,
    created_by,
    community_url_identifier,
    tags: [],
    follower_roles,
  } satisfies CommunityRecord;
}

export const landingAnswers: CommunityAnswers = {
  fetchLandingPageData(_body, call) {
    const all = communitiesOf(call);
    const created = all.filter(({ created_by }) => created_by === call.member().id);
    const joined = all
      .filter((community) => !created.includes(community))
      .map(({ channels, ...community }) => ({ _id: `joined-${community._id}`, communityDetails: community, channels }));
    return { data: { created, joined } };
  },
};
