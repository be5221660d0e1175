import { accountApi, asPromise, communityApi } from '@/api';
import type { UserSettingsResponse } from '@/api/account/settings';
import type { Space } from '@/api/community/spaces';
import type { CommunityRecord, LoginLimits } from '@/api/records';
import { buildConfig, isMultiCommunity } from '@/config/build';
import { device } from '@/platform/device';
import { endWaitForFirstPost } from '@/platform/firstPost';
import { tokenStorage } from '@/platform/tokenStorage';

import { getCache, readCached, trackUserChanges } from '../cache';
import { loadBottomTabs, loadCommunityRecord, storeCommunityRecord } from '../community/communityRecord';
import { paintCachedFeed, readCachedFeed } from '../community/feedChoice';
import { registerPushToken } from '../notifications/pushToken';
import { setAppDump } from '../slices/appDump';
import { setCommMetadata, setCommunityId } from '../slices/community';
import {
  type CommunityMetadata,
  mustAnswer,
  setCommunityMetadata,
  setCommunityMetadataV2,
} from '../slices/communityMetadata';
import { setLoginLimits } from '../slices/optimizeSlice';
import { setActiveSpace, setSpacesSlice } from '../slices/spaces';
import { showSnackbar } from '../snackbar';
import { store } from '../store';
import { readIntoStore } from '../storeReads';
import { needsUpdate } from '../storeUpdate';
import { buildMetadata, type UpdateFlags } from './buildMetadata';
import { overLoginLimit } from './loginLimit';
import { loadInformation, setVerified } from './memberNames';
import { chooseCommunity, session } from './session';

/** The data that decides which screen opens first. */
export type Opening = { firstName?: string; exceeded?: LoginLimits };

type Open = (opening: Opening) => void;

/** Returns the cached user settings if they are sufficient to open the home. */
async function readCachedSettings() {
  const reply = await readCached<UserSettingsResponse>('user');
  const { user_profile, kyc_details } = reply?.comm_metadata ?? {};
  return user_profile?.first_name && reply?.bottom_tabs?.length && !mustAnswer(kyc_details) ? reply : undefined;
}

/** Checks the number of devices that the member uses. A failure doesn't block start-up. */
const checkSession = () =>
  readIntoStore('loginLimits', async (isCurrent) => {
    const limits = await asPromise(accountApi.fetchSessionsCheck, {});
    if (!isCurrent()) return;
    store.dispatch(setLoginLimits(limits?.status === true ? {} : limits));
    if (!isMultiCommunity || !overLoginLimit(limits)) return;
    await chooseCommunity();
    showSnackbar("This community can't be opened: you're logged into too many devices.");
  }).catch(() => {});

const fetchSettings = () =>
  asPromise(accountApi.fetchUserSettings, {
    type: 'profilesettings',
    deviceId: device.deviceId,
    is_post_network_release: true,
  });

/** The space that the member has switched to since the spaces loaded, or since `before`. */
function switchedSpace(all: Space[] | undefined, before: string | undefined) {
  const { activeSpace, spaces } = store.getState().spaces;
  const hasSwitched = !!spaces?.length || activeSpace?.space_id !== before;
  return hasSwitched ? all?.find(({ space_id }) => space_id === activeSpace?.space_id) : undefined;
}

/** Stores the spaces and the one to open, then returns its tabs. */
async function openSpace(isCurrent: () => boolean) {
  const before = store.getState().spaces.activeSpace?.space_id;
  const [{ data }, formerId] = await Promise.all([
    communityApi.fetchAllSpaces(),
    tokenStorage.fetchToken('activeSpaceId'),
  ]);
  const activeSpace: Partial<Space> =
    switchedSpace(data.all_spaces, before) ?? data.pinned_space ?? data.all_spaces?.[0] ?? {};
  const { space_id } = activeSpace;
  if (!isCurrent()) return [];
  if (space_id) await tokenStorage.setToken('activeSpaceId', space_id);
  store.dispatch(
    setSpacesSlice({ activeSpace, spaces: data.all_spaces ?? [], showSpacesToUser: data.show_spaces_to_user }),
  );
  // A home opened from the cache still has the previous space's role, so reload it.
  if (space_id && formerId && space_id !== formerId) void loadCommunityRecord().catch(() => {});

  const { data: tabs = [] } = await communityApi.fetchBottomTabs({ space_id });
  // The member may have switched space meanwhile, which loads its own tabs.
  const { spaces, communityMetadata } = store.getState();
  return spaces.activeSpace?.space_id === space_id ? tabs : communityMetadata.bottom_tabs;
}

async function checkUpdates({ do_update, optional_update }: NonNullable<UserSettingsResponse['comm_metadata']>) {
  // Don't prompt for an update unless the app store confirms there is one.
  const isDue = await needsUpdate(do_update || optional_update).catch(() => false);
  return { doUpdate: isDue && !!do_update, optionalUpdate: isDue && !!optional_update };
}

async function storeProfile(reply: UserSettingsResponse) {
  const values = {
    userFirstName: reply.f_n,
    userLastName: reply.l_n,
    userProfilePic: reply.p_pic,
    userCountryCode: reply.c_code_p_n,
    exploreData: reply.explore_data,
    is_lt_fr: reply.is_lt_fr,
    verified: reply.verified,
    userPhone: reply.p_n,
    userFreshChatToken: reply.frsh_token,
    userPlatformCuts: reply.userPlatformCuts,
  };
  /** Not every community has them. */
  const own = { super_thanks_url: reply.super_thanks_url, showDashboard: reply.showDashboard && 'true' };
  const given = Object.entries({ ...values, ...own }).filter(([, value]) => value);
  const missing = Object.entries(own).filter(([, value]) => !value);
  await Promise.all([
    ...missing.map(([key]) => tokenStorage.removeToken(key)),
    ...given.map(([key, value]) => tokenStorage.setToken(key, value)),
  ]);
}

function storeMetadata(reply: UserSettingsResponse, updates: UpdateFlags, newer?: Partial<CommunityMetadata>) {
  const metadata = { ...buildMetadata(reply, updates), ...newer };
  store.dispatch(metadata.has_spaces ? setCommunityMetadataV2(metadata) : setCommunityMetadata(metadata));
  store.dispatch(setCommMetadata({ isCommunityOwner: !!metadata.isOwner, userId: metadata.userId ?? '' }));
}

function apply(reply: UserSettingsResponse, updates: UpdateFlags) {
  store.dispatch(setAppDump({ ...store.getState().appDump, community_app_dump: {} }));
  storeMetadata(reply, updates);
  if (reply.verified) setVerified();
}

/** Opens the home from the cache, with the cached feed if it matches. Returns false if the cache is incomplete. */
async function openFromCache(isCurrent: () => boolean, open: Open) {
  const [settings, record, space_id, feed] = await Promise.all([
    readCachedSettings(),
    readCached<CommunityRecord>('community'),
    tokenStorage.fetchToken('activeSpaceId'),
    readCachedFeed(),
  ]);
  if (!isCurrent()) return false;
  if (record) storeCommunityRecord(record);
  if (!settings) return false;
  apply(settings, { doUpdate: false, optionalUpdate: false });
  if (space_id && settings.comm_metadata?.has_spaces) {
    const name = feed.page?.space_id === space_id ? feed.page.space_name : undefined;
    store.dispatch(setActiveSpace({ activeSpace: { space_id, name } }));
  }
  paintCachedFeed(feed);
  void loadInformation();
  open({ firstName: settings.comm_metadata?.user_profile?.first_name });
  return true;
}

/** The community that the user settings describe. */
const ownCommunityId = () => (isMultiCommunity && session.get()?.commData) || (buildConfig.community_id ?? '');

async function readStart(isCurrent: () => boolean, open: Open) {
  const withChanges = trackUserChanges();
  const [first] = await Promise.all([fetchSettings(), checkSession()]);
  if (!isCurrent()) return;
  const community = first.comm_metadata;
  if (!community) throw first;
  const updates = await checkUpdates(community);
  if (community.has_spaces && isCurrent()) first.bottom_tabs = await openSpace(isCurrent);
  if (!isCurrent()) return;

  const reply = withChanges(first);
  apply(reply, updates);
  void storeProfile(reply).then(loadInformation);
  void registerPushToken();
  await getCache()?.set('user', JSON.stringify(reply));
  if (!isCurrent()) return;

  const { loginLimits = {} } = store.getState().optimizeSlice;
  open({
    firstName: reply.comm_metadata?.user_profile?.first_name,
    exceeded: overLoginLimit(loginLimits) ? loginLimits : undefined,
  });
}

/**
 * Loads the member and the community's settings. Calls `open` as soon as the home can open, and perhaps again. Rejects
 * if a request fails, and then repeats them until they succeed.
 */
export async function startUp(open: Open) {
  const startSession = session.get();
  const isCurrent = () => session.get() === startSession;
  store.dispatch(setCommunityId({ community_id: ownCommunityId() }));

  await openFromCache(isCurrent, open);
  const { feed, communityMetadata } = store.getState();
  if (!feed.activities.length || communityMetadata.isBlocked || communityMetadata.commUnAvailable)
    endWaitForFirstPost();
  if (isCurrent()) await readIntoStore('start', (isNewest) => readStart(isNewest, open));
}

/** Refetches the member's permissions, purchases and tabs. */
export const reloadUserSettings = () =>
  readIntoStore('settings', async (isCurrent) => {
    const before = store.getState().communityMetadata;
    const withChanges = trackUserChanges();
    const [reply] = await Promise.all([fetchSettings(), loadBottomTabs().catch(() => {})]);
    if (!isCurrent() || !reply.comm_metadata) return;

    const { has_spaces } = reply.comm_metadata;
    const hasFirstFeed = has_spaces && !store.getState().spaces.activeSpace?.space_id;
    const firstTabs = hasFirstFeed ? await openSpace(isCurrent) : undefined;
    if (!isCurrent()) return;
    const now = store.getState().communityMetadata;
    const { doUpdate = false, optionalUpdate = false } = now;
    // With feed spaces, the reply has no tabs of the active one.
    const settings = has_spaces ? { ...reply, bottom_tabs: firstTabs ?? now.bottom_tabs } : reply;
    const hasChanged = ([key, value]: [string, unknown]) => value !== before[key as keyof CommunityMetadata];
    // What the member has changed meanwhile is newer than the reply.
    storeMetadata(settings, { doUpdate, optionalUpdate }, Object.fromEntries(Object.entries(now).filter(hasChanged)));
    if (hasFirstFeed) void loadCommunityRecord().catch(() => {});
    await getCache()?.set('user', JSON.stringify(withChanges(settings)));
  });
