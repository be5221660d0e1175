import type { Member } from '../account/members';
import type { CommunityAnswers } from '../answer';
import { createChat, setRole } from '../chat/changes';
import { senderOf } from '../chat/store';
import type { State } from '../state';

/** Each member has a group with the creator and the team. In the others, team members are moderators. */
function supportGroupOf(state: State, { id }: Member) {
  const created_by_id = state.community.createdBy;
  const known = [...state.chat.chats.values()].find(
    ({ data, members }) =>
      data.created_by_id === created_by_id &&
      data.support_group &&
      !data.is_paid_user &&
      members.get(id)?.role === 'channel_member',
  );
  if (known) return known;
  const { name, image } = senderOf(state, id);
  const data = { type: 'Groups', created_by_id, name, image, support_group: true, is_paid_user: false } as const;
  const team = state.members.filter(({ role }) => role === 'MODERATOR' || role === 'SUPPORT_AGENT');
  const chat = createChat(state, data, [id, ...team.map((member) => member.id)]);
  for (const member of team) if (member.id !== id) setRole(state, chat, member.id, 'channel_moderator');
  return chat;
}

export const supportAnswers: CommunityAnswers = {
  getFollowerDataAnalytics(_body, { member }) {
    const { firstName, lastName, email, phone, role } = member();
    return { data: { first_name: firstName, last_name: lastName, email, phone_number: phone, city: 'Pune', role } };
  },

  getSupportGroup: (_body, { state, member }) => ({
    data: { support_group_id: supportGroupOf(state, member()).data.id },
  }),

  getSupportSettings: (_body, { state: { support } }) => ({
    data: { supportSettings: { muted_all_support_groups: support.isMuted } },
  }),

  toggleSupportNotification({ do_mute }, { state: { support } }) {
    support.isMuted = do_mute;
    return {};
  },
};
