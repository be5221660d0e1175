import type { UserSettingsResponse } from '@/api/account/settings';
import type { OfferingCardItem } from '@/api/records';
import { isOfferingType, resolveTarget } from '@/navigation/resolveTarget';
import { navigate, replace } from '@/navigation/rootNavigation';
import { isOnHost } from '@/platform/address';
import { buildSettings } from '@/platform/buildValues';

import { readCached } from '../cache';
import { isFreeForPremium } from '../community/rights';
import { store } from '../store';
import { openPushedPage } from './openPushedPage';
import { openMasterSubscriptionURL, openSalesPage } from './salesPage';

const withScheme = (address: string) => (address.startsWith('https://') ? address : `https://${address}`);

/** Parses host, type and code. A service link has an extra path segment before its type. */
function readLink(link: string) {
  const [host = '', ...path] = link.replace(/^https:\/\//, '').split('/');
  const [type = '', code = ''] = path[1] === 'service' ? path.slice(1) : path;
  return { host, type, code };
}

const soldInPackage = ['courses', 'webinar', 'cohort'];

/** A community can bundle offerings in a package; members without it are redirected to the package's page. */
async function passesPackageGate(item: OfferingCardItem = {}) {
  const community = (await readCached<UserSettingsResponse>('user'))?.comm_metadata;
  if (!community) return false;
  if (isFreeForPremium(item) && community.user_purchased_master_package) return true;
  if (community.is_owner || item.ignore_from_master_subscription) return true;
  if (item.is_free || item.open_master_sub_on_lesson_click) return true;
  if (item.linked_master_sub_url) void openSalesPage(item.linked_master_sub_url);
  // Whoever has the package sees the offering's own page, which sells what the package doesn't include.
  else if (community.package_url && !community.user_purchased_master_package)
    void openMasterSubscriptionURL(community.package_url);
  else return true;
  return false;
}

/** Members book a service on its web page; the app's screen is for the owner. */
function opensOnWeb(type: string, link: string) {
  if (type !== 'service' || store.getState().communityMetadata.isOwner) return false;
  void openSalesPage(link);
  return true;
}

/** Opens an offering from its share link. The package gate needs `item`. */
export async function redirectToScreenFromURL(
  link: string,
  extraParams: { channelID?: string; [key: string]: unknown } = {},
  item?: OfferingCardItem,
  skipGate = false,
) {
  const { type, code } = readLink(link);
  if (!isOfferingType(type) || opensOnWeb(type, link)) return;
  if (!skipGate && soldInPackage.includes(type) && !(await passesPackageGate(item))) return;
  const { name, params } = resolveTarget(type, code, extraParams.channelID);
  navigate(name, { refCode: code, ...params, ...extraParams });
}

/** Opens an entry of a list that mixes offline events and webinars. */
export function openListedEvent(event: OfferingCardItem, skipGate: boolean) {
  const { id, offline_event, url_prefix = '', slug = '' } = event;
  if (offline_event) navigate('SingleEvent', { itemId: id });
  else void redirectToScreenFromURL(`https://${url_prefix}${slug}`, {}, event, skipGate);
}

/** Opens the offering that a push is about. */
export async function redirectToScreenFromNotification(prefix = '', payload: Record<string, string>) {
  const { slug = '', offering_id } = payload;
  const { host, type } = readLink(prefix);
  if (prefix && isOnHost(prefix + slug, buildSettings.meetingHost)) {
    return navigate('CustomWebView', { auth: true, sells: false, uri: withScheme(prefix + slug) });
  }
  if (type === 'ship') return openPushedPage(`https://${host}/pick-package/${slug}`, { auth: true, sells: true });
  if (!isOfferingType(type) || opensOnWeb(type, withScheme(prefix + slug))) return;
  // Only a paid chat has the same id as its offering.
  const isFreeChat = type === 'jc' || type === 'jg';
  const { name, params } = resolveTarget(type, slug, isFreeChat ? undefined : offering_id);
  navigate(name, { ...payload, refCode: slug, _id: offering_id, ...params });
}

/** Replaces the offering's screen with the page of the package that contains it. */
export async function redirectToPackagePage({ url_prefix = '', slug = '' }: { url_prefix?: string; slug?: string }) {
  replace('CustomWebView', { auth: true, sells: true, uri: withScheme(url_prefix + slug) });
}
