import type { IconName } from '@/components/icons';
import { type Target, target } from '@/navigation/rootNavigation';
import { drawerHasBookmarks } from '@/state/community/drawer';
import { type MemberState, testimonialsRoute } from '@/state/community/rights';
import type { RootState } from '@/state/store';

import { findTab } from '../tabs';

type MenuRow = { label: string; icon: IconName; target: Target };

type Row = [isShown: unknown, label: string, icon: IconName, target: Target];
type Group = { heading?: string; isShown?: unknown; rows: Row[] };

/** The profile tab's menu items, by the member's role and permissions and the community's tabs. */
export function menuOf(
  state: MemberState & Pick<RootState, 'activeComm' | 'spaces'>,
): { heading?: string; rows: MenuRow[] }[] {
  const { communityMetadata: member, community, activeComm } = state;
  const { isOwner, userRole, show_leaderboard } = member;
  const can = community.follower_roles;
  const hasTab = (key: string) => !!findTab(member.bottom_tabs, key);
  const hasJobs = can?.can_create_career && hasTab('jobs');
  const hasEvents = (can?.can_create_events || isOwner) && hasTab('events');
  const hasNews = can?.can_create_news && hasTab('news');
  const seesMembers = can?.can_view_member_list || can?.can_user_access_member_list;
  const isSubscribed = member.is_master_subscription_enabled && member.user_purchased_master_package;
  const leads = userRole === 'ADMIN' || userRole === 'SUPPORT_AGENT';

  const groups: Group[] = [
    {
      rows: [
        [true, 'My Profile', 'person-outline', target('Profile', { userID: member.userId })],
        [
          isSubscribed && !isOwner && !member.free_access_to_master_subscription,
          'Subscription Status',
          'card-outline',
          target('MasterSubscription'),
        ],
        [show_leaderboard && !isOwner, 'Leaderboard', 'trophy-outline', target('LeaderBoard')],
        [!isOwner, 'Guidelines', 'book-outline', target('CommunityGuidelines')],
        [
          can?.can_edit_community_profile,
          'Community Profile',
          'create-outline',
          target('CommunityProfile', { isSelfUser: true }),
        ],
        [!drawerHasBookmarks(state), 'Bookmarks', 'bookmark-outline', target('BookmarkLists')],
        [
          isOwner || can?.can_moderate_banners,
          'Feed Banners',
          'images-outline',
          target('Listings', { name: 'Banners' }),
        ],
        [
          !isOwner && can?.can_create_external_offerings,
          'Add External products',
          'cart-outline',
          target('AddExternalProducts'),
        ],
        [isOwner, 'Super Thanks', 'heart-outline', target('SuperThanks')],
      ],
    },
    {
      heading: 'Plugins',
      isShown: hasJobs || hasEvents || hasNews,
      rows: [
        [hasNews, 'News Listing', 'newspaper-outline', target('Listings', { name: 'News Listing' })],
        [hasNews, 'Add News', 'add-circle-outline', target('CreateNews')],
        [hasJobs, 'Add a Job', 'briefcase-outline', target('AddOppurtunity')],
        [hasEvents, 'Add an Event', 'calendar-outline', target('EventsCreate')],
      ],
    },
    {
      rows: [
        [
          show_leaderboard && (userRole === 'USER' || userRole === 'SUPPORT_AGENT'),
          'Coins Ledger',
          'wallet-outline',
          target('CoinLedger'),
        ],
        [hasTab('testimonials'), 'Testimonials', 'chatbox-ellipses-outline', target(testimonialsRoute(state))],
      ],
    },
    {
      heading: 'Settings',
      isShown: isOwner || userRole === 'SUPPORT_AGENT' || can?.can_change_user_permission,
      rows: [
        [can?.can_change_user_permission, 'Community Settings', 'settings-outline', target('CommunitySettings')],
        [isOwner, 'Moderator Settings', 'shield-outline', target('ModeratorSettings')],
        [isOwner, 'Assistant Moderator Settings', 'shield-half-outline', target('AsstModeratorSettings')],
        [show_leaderboard && isOwner, 'Leaderboard Settings', 'podium-outline', target('LBSettings')],
        [isOwner && community.device_limit_enabled, 'Device Limit', 'phone-portrait-outline', target('MiscSettings')],
        [
          leads && activeComm.communityConfig?.show_support_settings,
          'Support Settings',
          'notifications-outline',
          target('SupportSettings'),
        ],
      ],
    },
    {
      heading: 'Members',
      isShown: isOwner || seesMembers || can?.can_message_all_members,
      rows: [
        [seesMembers, 'Member List', 'people-outline', target('CommMembers')],
        [isOwner && show_leaderboard, 'Leaderboard', 'trophy-outline', target('LeaderBoard')],
        [can?.can_message_all_members, 'Broadcast Message', 'megaphone-outline', target('CommNotificationSettings')],
      ],
    },
    {
      heading: 'Moderation',
      isShown: can?.can_view_reported_post || can?.can_block_unblock_member,
      rows: [
        [can?.can_view_reported_post, 'Reported Post', 'flag-outline', target('ReportedPosts')],
        [can?.can_view_reported_post, 'Reported Comments', 'chatbubble-outline', target('ReportedComments')],
        [can?.can_block_unblock_member, 'Blocked Members', 'ban-outline', target('BlockedMembers')],
      ],
    },
  ];

  return groups
    .filter(({ heading, isShown }) => !heading || isShown)
    .map(({ heading, rows }) => ({
      heading,
      rows: rows.filter(([isShown]) => isShown).map(([, label, icon, opens]) => ({ label, icon, target: opens })),
    }))
    .filter(({ rows }) => rows.length);
}
