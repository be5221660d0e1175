import { accountApi, communityApi, errorMessage, resultOf } from '@/api';
import type { CommunityListEntry } from '@/api/community/communities';
import { sleep } from '@/lib/sleep';
import { navigate } from '@/navigation/rootNavigation';
import { isIoS, os } from '@/platform/os';
import { tokenStorage } from '@/platform/tokenStorage';

import { loginLimitParams } from '../auth/loginLimit';
import { session } from '../auth/session';
import { registerPushToken } from '../notifications/pushToken';
import { showSnackbar } from '../snackbar';
import { switchCommunity } from './switchCommunity';

export type Community = CommunityListEntry['communityDetails'];

const REGISTRATION_PATIENCE = 5000;

/** Set for a community that has moved to an app of its own. */
export const storeLink = ({ ios_redirect_url, android_redirect_url }: Community) =>
  isIoS ? ios_redirect_url : android_redirect_url;

/** Enters the community, or shows the screen or error that explains why the member can't. */
export async function openCommunity(community: Community) {
  if (storeLink(community)) return navigate('AppDownloadScreen', community);
  const { id, name, pic } = community;
  const startSession = session.get();
  // The result is ignored: the session check below decides.
  await resultOf(accountApi.createSession, { communityId: id });
  const check = await resultOf(accountApi.fetchSessionsCheck, { communityId: id });
  if (session.get() !== startSession) return;

  const limits = check.data ?? {};
  const { status, active_logins } = limits;
  if (check.status === 200 && status === true) return switchCommunity(id, { name, pic });
  if (status === false || (status === undefined && active_logins !== undefined)) {
    return navigate('LogoutAllInitialScreen', { ...loginLimitParams(limits), community: { id, name, pic } });
  }
  showSnackbar(errorMessage(check));
}

async function fetchCommunities() {
  const emailLogin = (await tokenStorage.fetchToken('emailLogin')) === 'true';
  const reply = await communityApi.getCommunities({ os, allCommunities: true, emailLogin });
  if (!reply.data) throw reply;
  return reply.data.filter(({ communityDetails: { id, name } }) => id !== 'undefined' && name !== 'undefined');
}

/** Fetches the member's communities. A single one opens without a press, unless it was `listed` before. */
export async function readCommunities(listed?: CommunityListEntry[]) {
  const startSession = session.get();
  // Time out, so an unanswered permission prompt doesn't block the list. It is shown once.
  if (!listed) await Promise.race([registerPushToken(), sleep(REGISTRATION_PATIENCE)]);
  const entries = await fetchCommunities();
  const [first, ...others] = entries;
  const isListed = listed?.some(({ communityDetails }) => communityDetails.id === first?.communityDetails.id);
  if (first && !others.length && !isListed && session.get() === startSession) {
    if (!storeLink(first.communityDetails)) await tokenStorage.setToken('showHome', 'false');
    await openCommunity(first.communityDetails);
  }
  return entries;
}

/** Whether the list has more to offer than the open community. Whoever had only one can join another on the web. */
export async function hasOtherCommunities() {
  if ((await tokenStorage.fetchToken('showHome')) !== 'false') return true;
  const isOther = ({ communityDetails }: CommunityListEntry) => communityDetails.id !== session.get()?.commData;
  if (!(await fetchCommunities()).some(isOther)) return false;
  await tokenStorage.removeToken('showHome');
  return true;
}
