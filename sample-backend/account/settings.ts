import type { CommMetadata, UserSettingsResponse } from '../../src/api/account/settings';
import { type AccountAnswers, type CommunityAnswers, orNull } from '../answer';
import { chatChips } from '../chat/chatLists';
import { PAID, SILENT } from '../chat/people';
import { shownBanners } from '../community/banners';
import { rolesOf } from '../community/community';
import { SIDE_PANEL, tabsOf } from '../community/menus';
import { mayWriteTestimonials } from '../community/testimonials';
import { otherCommunity } from '../network/communities';
import { hasPackage, MASTER_PACKAGE, PACKAGE_PAGE } from '../network/membership';
import { LOGO } from '../pictures';
import { clubContent } from '../plugins/club';
import type { State } from '../state';
import { cast } from './cast';
import type { Member } from './members';

/** Makes a named state that overrides fields of the start-up metadata. */
export const withMetadata = (metadata: Partial<CommMetadata>) => (state: State) => {
  Object.assign(state.metadata, structuredClone(metadata));
};

const offeringTabNames = Object.entries({
  courses: 'Courses',
  events: 'Events & Webinars',
  groups_channels: 'Groups & Channels',
  automation_groups: 'WhatsApp & Telegram',
  one_v_one: 'One On One',
  locked_messages: 'Locked Messages',
  external_offerings: 'More Offerings',
  free_products: 'Free Products',
}).map(([label, value]) => ({ label, value }));

function introOf({ intro }: Member): UserSettingsResponse {
  if (!intro) return { intro_flag: false };
  return {
    intro_flag: true,
    intro_obj:
      intro.type === 'images'
        ? { introType: 'images', introObj: intro.imagesArray }
        : { introType: 'video', introObj: orNull(intro.video) },
  };
}

export const settingsAnswers: AccountAnswers = {
  fetchSessionsCheck: (_body, { state: { logins } }) => ({
    status: logins.active <= logins.limit,
    active_logins: logins.active,
    limit: logins.limit,
    hide_logout_all_devices: false,
  }),

  fetchUserSettings({ type }, call) {
    const { state } = call;
    const other = otherCommunity(call.communityId, call);
    const member = other ? { ...call.member(), role: other.follower_roles.name } : call.member();
    const contact = { p_n: member.phone, e_m: member.email };
    if (type === 'accountsettings') return { ...contact, ...member.privacy };
    if (type === 'profileintrosettings') return introOf(member);
    const rights = rolesOf(state, member, state.pinnedSpaces[member.id]);

    return {
      ...contact,
      f_n: member.firstName,
      l_n: orNull(member.lastName),
      p_pic: orNull(member.picture),
      u_n: member.userName,
      super_thanks_url: member.role === 'ADMIN' ? `https://community.example/thanks/${member.userName}` : undefined,
      bio_obj: member.landingPage,
      bottom_tabs: tabsOf(state, member),
      userPlatformCuts: {
        allPlatformCuts: { channels: 0.1, groups: 0.1, automationgroups: 0.07 },
        platformAffiliateCuts: { channels: 0.025, groups: 0.025, automationgroups: 0.025 },
      },
      comm_metadata: {
        user_id: member.id,
        is_owner: member.role === 'ADMIN',
        has_spaces: !other && state.spaces.length > 0,
        roles: {
          ...rights,
          user_role: member.role,
          can_comment: rights.can_comment_on_post,
          can_user_dm_user: rights.can_user_dm_user && (member.id !== SILENT || hasPackage(state, member.id)),
          can_modify_testimonial: mayWriteTestimonials(member),
          ...state.rights,
        },
        permissions: state.communityRules.permissions,
        user_profile: {
          first_name: member.firstName,
          last_name: member.lastName,
          profile_pic_url: member.picture,
          is_paid_user: member.id === PAID,
        },
        events_details: {},
        available_feed_type: state.communityRules.available_feed_type,
        feed_banner: other || state.spaces.length ? [] : shownBanners(state, member),
        // The side panel hides the list of feed spaces, so only one member gets it.
        side_panel: member.id === cast.rohan ? SIDE_PANEL : [],
        is_educator: member.id === cast.rohan,
        drawer_items: [],
        show_leaderboard: true,
        support_group_types: chatChips,
        user_has_any_paid_subscription:
          member.id === PAID || state.sales.some(({ memberId }) => memberId === member.id),
        user_purchased_master_package: hasPackage(state, member.id),
        package_url: PACKAGE_PAGE,
        package_c_url_identifier: MASTER_PACKAGE,
        offeringTabNames,
        tools_secret_key: 'tools-secret',
        ...clubContent,
        ...state.metadata,
        ...(state.onboarded.includes(member.id) && {
          kyc_details: { ...state.metadata.kyc_details, is_verified: true },
        }),
      },
    };
  },
};

export const appDumpAnswers: CommunityAnswers = {
  getAppDump: (_body, { state }) => ({
    app_name: state.community.name,
    app_logo: LOGO,
    privacy_policy: 'https://example.com/privacy',
    tnc: 'https://example.com/terms',
    allow_user_name_password_login: true,
    community_app_dump: {
      first_screens: { align: 'center', image_border_radius: 10 },
      texts: state.texts,
      hidden_items: [],
      ...(state.showsExploreScreen && { show_explore_screen: true, jwt: 'guest-token' }),
    },
  }),
};
