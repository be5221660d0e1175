import type { CommunityAnswers } from '../answer';

export const supportAnswers: CommunityAnswers = {
  getFollowerDataAnalytics(_body, { member }) {
    const { firstName, lastName, email, phone, role } = member();
    return { data: { first_name: firstName, last_name: lastName, email, phone_number: phone, city: 'Pune', role } };
  },

  getSupportGroup: (_body, { state: { support } }) => ({ data: { support_group_id: support.groupId } }),

  getSupportSettings: (_body, { state: { support } }) => ({
    data: { supportSettings: { muted_all_support_groups: support.isMuted } },
  }),

  toggleSupportNotification({ do_mute }, { state: { support } }) {
    support.isMuted = do_mute;
    return {};
  },
};
