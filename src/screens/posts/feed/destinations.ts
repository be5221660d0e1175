// Navigation for the feed's shortcuts, events and offerings.
import type { UpcomingEvent } from '@/api/community/events';
import type { FeedOfferingItem } from '@/api/community/feed';
import type { BottomTab } from '@/api/records';
import { chatOf, linkOf } from '@/features/home/openBanner';
import { webLink } from '@/lib/format/links';
import { navigate, openSentRoute } from '@/navigation/rootNavigation';
import { sendEvent } from '@/state/analytics';
import { openListedEvent, redirectToScreenFromURL } from '@/state/links/offeringLinks';
import { openSalesPage } from '@/state/links/salesPage';
import { store } from '@/state/store';

export function openViewAllEvents() {
  const { merge_events_webinars, isOwner, user_purchased_master_package } = store.getState().communityMetadata;
  if (!merge_events_webinars) navigate('EventsPurchases');
  else if (isOwner) navigate('EventsScreen');
  else navigate(user_purchased_master_package ? 'WebinarPurchases' : 'WebinarOfferings');
}

const pluginRoutes = new Map([
  ['news', 'NewsPages'],
  ['jobs', 'ListOppurtunities'],
  ['forum', 'RavOvuro'],
  ['calculator', 'PoSCalculator'],
]);

export function openPlugin({ value, label, screenName, url, auth, agent, type }: BottomTab) {
  sendEvent('Opened Plugin', { Plugin: label });
  const route = pluginRoutes.get(value) ?? screenName;
  const secret = store.getState().communityMetadata.toolsSecretKey;
  if (value === 'events') openViewAllEvents();
  else if (route) openSentRoute(route);
  else if (url) {
    navigate('CustomWebView', { sells: type === 'store', auth: auth !== false, agent, type, uri: url, secret });
  }
}

export const openEvent = (event: UpcomingEvent) => openListedEvent(event, true);

export const openPage = (item: FeedOfferingItem) =>
  void redirectToScreenFromURL(linkOf(item.c_url_prefix, item.c_url_identifier), {}, item);

export const openViaUrl = (item: FeedOfferingItem) =>
  void redirectToScreenFromURL(linkOf(item.c_url_prefix, item.c_url_identifier), chatOf(item, item.c_url_prefix), item);

export function open1V1({ link }: FeedOfferingItem) {
  if (store.getState().communityMetadata.isOwner) navigate('AddNewPersonalInteraction');
  else if (link) void openSalesPage(webLink(link));
}
