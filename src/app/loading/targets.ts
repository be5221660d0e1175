import { buildConfig } from '@/config/build';
import type { ReferralParams } from '@/navigation/params/links';
import type { LoadingParams } from '@/navigation/params/shell';
import { type LinkType, resolveTarget } from '@/navigation/resolveTarget';
import { type Target, target } from '@/navigation/rootNavigation';
import { withQuery } from '@/platform/address';
import { buildSettings } from '@/platform/buildValues';
import { supportChat } from '@/state/chat/supportChat';
import { loadCommunityRecord } from '@/state/community/communityRecord';
import { screenOfPath } from '@/state/links/linkedScreens';
import { referralOf } from '@/state/links/referral';
import { store } from '@/state/store';

type Params = LoadingParams & { type?: string };

/** Passes the link's referral params on for the checkout. */
function sold(type: LinkType, code: string | undefined, link: Params, more?: object) {
  const { name, params } = resolveTarget(type, code);
  return { name, params: { ...params, ...more, ...referralOf(link) } } as Target;
}

function webPage(path: string[], referral: ReferralParams) {
  const site = buildSettings.communityPagesUrl || `https://${buildConfig.deepLinkURL}`;
  const uri = withQuery([site, ...path.map(encodeURIComponent)].join('/'), referral);
  return target('CustomWebView', { sells: true, uri });
}

async function linked(path: string[], link: Params) {
  const referral = referralOf(link);
  // The community's own link comes with its record, which is still loading after a sign-in.
  if (!screenOfPath(path, referral) && !store.getState().community.name) await loadCommunityRecord().catch(() => {});
  const screen = screenOfPath(path, referral) ?? webPage(path, referral);
  return screen.name === 'Home' ? [] : [screen];
}

/** The screens that each loading route opens over the home. */
export const loadingTargets = {
  CommonLoadingScreen: (link) => (link.type ? linked(link.type.split('/'), link) : []),
  CommonLoadingScreenTwoProps: (link) => (link.type && link.id ? linked([link.type, link.id], link) : []),
  LoadingChannelScreen: ({ refID }) => [resolveTarget('jc', refID)],
  LoadingChannelPaidScreen: (params) => [sold('jcp', params.refID, params)],
  LoadingGroupScreen: ({ refID }) => [resolveTarget('jg', refID)],
  LoadingGroupPaidScreen: (params) => [sold('jgp', params.refID, params, { overRideBackPress: true })],
  LoadingProfileScreen: ({ refCode }) => [resolveTarget('profile', refCode)],
  LoadingLockedMessageScreen: (params) => [sold('lm', params.refCode, params)],
  LoadingAutomationGroupScreen: (params) => [sold('g', params.refCode, params)],
  LoadingAutomationChatScreen: ({ refCode }) => [resolveTarget('g', refCode)],
  LoadingCourseScreen: (params) => [sold('courses', params.refCode, params)],
  LoadingWebinarScreen: (params) => [sold('webinar', params.refCode, params)],
  LoadingNotificationSettingsScreen: () => [target('NotificationSettings')],
  LoadingSupportScreen: () => {
    // Open support after the reset, since it may be an in-app chat.
    setTimeout(() => void supportChat.openConversations());
    return [];
  },
  LoadingReferScreen: () => [target('Refer')],
  LoadingOfferScreen: () => [],
  LoadingExploreViewScreen: () => [],
  LoadingBookingsScreen: () => [target('CheckUpcomingAndPreviousCallsAndQueries')],
  LoadingFormResponseScreen: ({ id }) => [
    target('CheckUpcomingAndPreviousCallsAndQueries'),
    target('FormResponse', { bookingId: id }),
  ],
  LoadingOneVOneScreen: () => [target('AddNewPersonalInteraction')],
} satisfies Record<string, (params: Params) => Target[] | Promise<Target[]>>;
