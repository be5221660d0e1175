/*
 * Answers the app's requests for login limits, a member's settings and the facts about the
 * community as a whole. The handlers only read: they take the calling member and the shared state
 * and shape them into the field names that the app expects.
 */
import type { AccountAnswers, CommunityAnswers } from './answer';
import { tabsOf } from './community';

export const settingsAnswers: AccountAnswers = {
  // The check still passes when the active logins equal the limit, and fails from one above it.
  fetchSessionsCheck: (_body, { state: { logins } }) => ({
    status: logins.active <= logins.limit,
    active_logins: logins.active,
    limit: logins.limit,
    hide_logout_all_devices: false,
  }),

  // `type` chooses the shape of the answer. The two named types get a short one, and any other
  // value, or none, falls through to the full profile.
  fetchUserSettings({ type }, call) {
    const { state } = call;
    const member = call.member();
    const contact = { p_n: member.phone, e_m: member.email };
    if (type === 'accountsettings') return { ...contact, p_global_flag: true, p_contact_flag: true };
    if (type === 'profileintrosettings') return { intro_flag: false };

    // Covers every role except 'USER', so it is wider than the 'ADMIN' checks below, which decide
    // ownership and locked messages.
    const leads = member.role !== 'USER';
    // `state.metadata` is spread last into `comm_metadata`, so a key set there replaces the
    // default of the same name. The replacement is shallow: overriding `roles` drops all the role
    // flags listed here.
    return {
      ...contact,
      f_n: member.firstName,
      l_n: member.lastName,
      p_pic: member.picture,
      u_n: member.firstName.toLowerCase(),
      bio_obj: {},
      bottom_tabs: tabsOf(state, member.role),
      userPlatformCuts: {},
      comm_metadata: {
        user_id: member.id,
        is_owner: member.role === 'ADMIN',
        has_spaces: state.spaces.length > 0,
        roles: {
          user_role: member.role,
          can_comment: true,
          can_create_post: leads,
          can_create_poll: leads,
          can_create_qna: leads,
          can_create_question: true,
          can_create_locked_message: member.role === 'ADMIN',
          can_user_dm_creator: true,
          can_user_dm_user: true,
          can_modify_testimonial: leads,
        },
        permissions: {},
        user_profile: {
          first_name: member.firstName,
          last_name: member.lastName,
          profile_pic_url: member.picture,
          is_paid_user: false,
        },
        events_details: {},
        available_feed_type: [
          { name: 'recent', order: 2 },
          { name: 'top', order: 1 },
        ],
        feed_banner: [],
        side_panel: [],
        drawer_items: [],
        show_leaderboard: true,
        support_user_id: state.support.userId,
        tools_secret_key: 'tools-secret',
        ...state.metadata,
      },
    };
  },
};

/**
 * The name and texts come from the state at the time of the call, so a change there shows in the
 * next answer.
 */
export const appDumpAnswers: CommunityAnswers = {
  getAppDump: (_body, { state }) => ({
    app_name: state.community.name,
    app_logo: '',
    privacy_policy: 'https://example.com/privacy',
    tnc: 'https://example.com/terms',
    allow_user_name_password_login: true,
    community_app_dump: { texts: state.texts, hidden_items: [] },
  }),
};
