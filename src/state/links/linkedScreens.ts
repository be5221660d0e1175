import type { ReferralParams } from '@/navigation/params/links';
import { isWebLinkType, resolveTarget } from '@/navigation/resolveTarget';
import { type Target, target } from '@/navigation/rootNavigation';
import { buildSettings } from '@/platform/buildValues';
import { hostOf } from '@/platform/pages';

import { store } from '../store';
import { referralIn } from './referral';

/** Returns the path's segments; undefined if it can't be parsed. */
export function readPath(path: string) {
  try {
    const [names = ''] = path.split(/[?#]/);
    return names
      .split('/')
      .filter(Boolean)
      .map((part) => decodeURIComponent(part));
  } catch {
    return undefined;
  }
}

/** Returns the path's segments if the URL is on the host whose links open the app. */
function readLink(address = '') {
  const host = hostOf(address);
  return host && host === buildSettings.linkHost.toLowerCase()
    ? readPath(address.replace(/^https?:\/\/[^/?#]+/i, ''))
    : undefined;
}

function events() {
  const { community, communityMetadata } = store.getState();
  if (!communityMetadata.merge_events_webinars) return target('EventsList');
  if (community.follower_roles?.name?.includes('ADMIN')) return target('EventsScreen');
  return target(communityMetadata.user_purchased_master_package ? 'WebinarPurchases' : 'WebinarOfferings');
}

const pages: Partial<Record<string, () => Target>> = {
  news: () => target('NewsPages'),
  forum: () => target('RavOvuro'),
  leaderboard: () => target('LeaderBoard'),
  events,
};

/**
 * The screen that a link's path names, if any. The community's own link, which members share, names the home. An
 * offering's page gets the referral, which its checkout passes on.
 */
export function screenOfPath(path: string[], referral: ReferralParams): Target | undefined {
  const [type = '', id] = path;
  if (readLink(store.getState().community.share_url)?.join('/') === path.join('/')) return target('Home');
  if (path.length === 1) return Object.hasOwn(pages, type) ? pages[type]!() : undefined;
  if (path.length !== 2 || !isWebLinkType(type)) return undefined;
  const { name, params } = resolveTarget(type, id);
  return { name, params: { ...params, ...referral } } as Target;
}

/** The screen that a URL on the link host names, if any. */
export function screenOfLink(address: string) {
  const path = readLink(address);
  return path && screenOfPath(path, referralIn(address));
}
