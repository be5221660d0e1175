import { buildConfig } from '@/config/build';
import type { LoadingParams } from '@/navigation/params/shell';
import { type LinkType, resolveTarget } from '@/navigation/resolveTarget';
import { type Target, target } from '@/navigation/rootNavigation';
import { buildSettings } from '@/platform/buildValues';
import { supportChat } from '@/state/chat/supportChat';
import { loadCommunityRecord } from '@/state/community/communityRecord';
import { screenOfPath } from '@/state/links/linkedScreens';
import { store } from '@/state/store';

type Params = LoadingParams & { type?: string };

/** Passes the link's referral params on for the checkout. */
function sold(type: LinkType, code: string | undefined, { ref, sub1, sub2, sub3, sub4 }: Params, more?: object) {
  const { name, params } = resolveTarget(type, code);
  return { name, params: { ...params, ...more, ref, sub1, sub2, sub3, sub4 } } as Target;
}

function webPage(path: string[]) {
  const site = buildSettings.communityPagesUrl || `https://${buildConfig.deepLinkURL}`;
  return target('CustomWebView', { sells: true, uri: [site, ...path.map(encodeURIComponent)].join('/') });
}

async function linked(...path: string[]) {
  // The community's own link comes with its record, which is still loading after a sign-in.
  if (!screenOfPath(path) && !store.getState().community.name) await loadCommunityRecord().catch(() => {});
  const screen = screenOfPath(path) ?? webPage(path);
  return screen.name === 'Home' ? [] : [screen];
}

/** The screens that each loading route opens over the home. */
export const loadingTargets = {
  CommonLoadingScreen: ({ type }) => (type ? linked(...type.split('/')) : []),
  CommonLoadingScreenTwoProps: ({ type, id }) => (type && id ? linked(type, id) : []),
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
