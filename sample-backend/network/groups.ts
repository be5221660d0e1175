import type { InterestGroup } from '../../src/api/community/network';
import type { CommunityAnswers } from '../answer';
import type { KeptChat } from '../chat/store';

const groupOf = ({ data: { id, type, name = '', image, interests = [] }, members }: KeptChat): InterestGroup => ({
  _id: `interest-${id}`,
  id,
  type,
  name,
  pic: image,
  member_count: members.size,
  interests,
});

export const groupAnswers: CommunityAnswers = {
  getNetworkDetails(_query, { state: { chat }, member }) {
    const groups = [...chat.chats.values()].filter(({ data }) => data.interest_based_group);
    const joinedGroups = groups.filter(({ members }) => members.has(member().id)).map(groupOf);
    const unJoinedGroups = groups.filter(({ members }) => !members.has(member().id)).map(groupOf);
    const unJoinedInterests = [...new Set(unJoinedGroups.flatMap(({ interests }) => interests))];
    return { data: { joinedGroups, unJoinedGroups, unJoinedInterests } };
  },
};
