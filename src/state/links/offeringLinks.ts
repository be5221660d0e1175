import { accountApi, asPromise, communityApi } from '@/api';
import type { OfferingCardItem } from '@/api/records';
import { isOfferingType, resolveTarget } from '@/navigation/resolveTarget';
import { navigate, replace } from '@/navigation/rootNavigation';
import { isOnHost } from '@/platform/address';
import { buildSettings } from '@/platform/buildValues';

import { accessTo, isCovered } from '../community/access';
import { store } from '../store';
import { openPushedPage } from './openPushedPage';
import { membership, withinWait } from './purchases';
import { askFirst, openMasterSubscriptionURL, openSalesPage } from './salesPage';

const withScheme = (address: string) => (address.startsWith('https://') ? address : `https://${address}`);

/** Parses host, type and code. A service link has an extra path segment before its type. */
function readLink(link: string) {
  const [host = '', ...path] = link.replace(/^https:\/\//, '').split('/');
  const [type = '', code = ''] = path[1] === 'service' ? path.slice(1) : path;
  return { host, type, code };
}

/** What can be part of a package, and how its record says whether the viewer has it. */
const isBought: Record<string, (refCode: string) => Promise<boolean | undefined>> = {
  courses: async (refCode) => (await asPromise(accountApi.getCourseFromRefcodev2, { refCode })).purchasedFlag,
  webinar: async (refCode) => (await asPromise(accountApi.getWebinarFromRefcode, { refCode })).webinarData.isPurchased,
  cohort: async (refCode) => (await communityApi.fetchCohort({ refCode, mode: 'mobile' })).purchasedFlag,
};

/** Asks before `go` is called, and resolves like it. */
export type ShowDisclaimer = (go: () => Promise<boolean>) => Promise<boolean>;

/**
 * Resolves to true if the offering's page can open. Otherwise opens the page of the package or membership it is in. Who
 * has no membership reads the disclaimer first, whatever is sold.
 */
async function passesPackageGate(type: string, code: string, item: OfferingCardItem, showDisclaimer?: ShowDisclaimer) {
  const { communityMetadata: member } = store.getState();
  if (item.is_free || member.isOwner) return true;
  const warn = member.user_purchased_master_package ? undefined : showDisclaimer;
  const access = isCovered(item, true) && accessTo({ ...item, isHeld: false }, member, true);
  const isGated = access === 'package' || access === 'subscribe';
  // The page of anything else sells it, or the membership, itself.
  if (!warn && (!isGated || item.open_master_sub_on_lesson_click)) return true;

  // The page also says why an offering can't be read.
  const isTheirs = withinWait(isBought[type]!(code)).then(Boolean, () => true);
  const [page, receipts] = access === 'package' ? [item.linked_master_sub_url] : [member.package_url, [membership]];
  if (warn) {
    const isHeld = await askFirst(receipts, isTheirs);
    return isHeld === false ? warn(async () => !isGated || openSalesPage(page, receipts)) : !!isHeld;
  }
  if (access === 'package') return openSalesPage(page, receipts, isTheirs);
  return openMasterSubscriptionURL(undefined, receipts, isTheirs);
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
  item: OfferingCardItem = {},
  skipGate = false,
  showDisclaimer?: ShowDisclaimer,
) {
  const { type, code } = readLink(link);
  if (!isOfferingType(type) || opensOnWeb(type, link)) return;
  const isGated = !skipGate && Object.hasOwn(isBought, type);
  if (isGated && !(await passesPackageGate(type, code, item, showDisclaimer))) return;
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
