import type { UserSettingsResponse } from '@/api/account/settings';
import type { OfferingCardItem } from '@/api/records';
import { withQuery } from '@/platform/address';
import { buildSettings } from '@/platform/buildValues';
import { openOutside } from '@/platform/openOutside';
import { tokenStorage } from '@/platform/tokenStorage';

import { readCached } from '../cache';
import { isOfferingType, resolveTarget } from '@/navigation/resolveTarget';
import { navigate, replace } from '@/navigation/rootNavigation';

const readUser = () => readCached<UserSettingsResponse>('user');

const withScheme = (address: string) => (address.startsWith('https://') ? address : `https://${address}`);

/** Host, type and code; a service's link has one more part before its type. */
function readLink(link: string) {
  const [host = '', ...path] = link.replace(/^https:\/\//, '').split('/');
  const [type = '', code = ''] = path[1] === 'service' ? path.slice(1) : path;
  return { host, type, code };
}

/** Opens the page that sells the community's package; it learns who is coming. */
export async function openMasterSubscriptionURL(url?: string) {
  const page = async () => {
    const { comm_metadata, p_n, e_m, f_n, l_n = '' } = (await readUser()) ?? {};
    const address = url || comm_metadata?.package_url;
    return address && withQuery(address, { phone: p_n, email: e_m, name: f_n ? `${f_n} ${l_n}` : l_n });
  };
  await openOutside(page());
}

const soldInPackage = ['courses', 'webinar', 'cohort'];

/** A community can sell these in one package: whoever lacks it is led to the package's page instead. */
async function passesPackageGate(item: OfferingCardItem = {}) {
  const community = (await readUser())?.comm_metadata;
  if (!community) return false;
  if (item.state?.free_for_premium_users && community.user_purchased_master_package) return true;
  if (community.is_owner || item.ignore_from_master_subscription) return true;
  if (item.is_free || item.open_master_sub_on_lesson_click) return true;
  if (item.linked_master_sub_url) void openOutside(item.linked_master_sub_url);
  else if (community.package_url) void openMasterSubscriptionURL();
  else return true;
  return false;
}

/** Opens an offering by the link that it is shared by. The gate needs the offering itself. */
export async function redirectToScreenFromURL(
  link: string,
  extraParams: { channelID?: string; [key: string]: unknown } = {},
  item?: OfferingCardItem,
  skipGate = false,
) {
  const { type, code } = readLink(link);
  if (!isOfferingType(type)) return;
  if (!skipGate && soldInPackage.includes(type) && !(await passesPackageGate(item))) return;
  const { name, params } = resolveTarget(type, code, extraParams.channelID);
  navigate(name, { refCode: code, ...params, ...extraParams });
}

/** Opens the offering that a push is about. */
export async function redirectToScreenFromNotification(prefix = '', payload: Record<string, string>) {
  const { slug = '', offering_id } = payload;
  const { host, type } = readLink(prefix);
  if (host && host === buildSettings.meetingHost) {
    return navigate('CustomWebView', { auth: true, uri: withScheme(prefix + slug) });
  }
  if (type === 'ship') {
    return navigate('CustomWebView', { auth: true, uri: `https://${host}/pick-package/${slug}` });
  }
  if (!isOfferingType(type)) return;
  // Only a paid chat has the same id as its offering.
  const isFreeChat = type === 'jc' || type === 'jg';
  const { name, params } = resolveTarget(type, slug, isFreeChat ? undefined : offering_id);
  navigate(name, { ...payload, refCode: slug, _id: offering_id, ...params });
}

/** Puts the page of the package that holds an offering in place of the offering's own. */
export async function redirectToPackagePage({ url_prefix = '', slug = '' }: { url_prefix?: string; slug?: string }) {
  replace('CustomWebView', { auth: true, uri: withScheme(url_prefix + slug) });
}

/** A package's page with the member signed in: only for a host that the package's own record names. */
export async function createUrl(host: string, code: string) {
  const page = `https://${host}/pick-package/${code}`;
  const token = await tokenStorage.fetchToken('authToken');
  return token ? withQuery(page, { authToken: token }) : page;
}
