import { accountApi, asPromise, communityApi, resultOf } from '@/api';
import type { UserSettingsResponse } from '@/api/account/settings';
import type { Space } from '@/api/community/spaces';
import type { CommunityRecord, LoginLimits } from '@/api/records';
import { buildConfig, isMultiCommunity } from '@/config/build';
import { device } from '@/platform/device';
import { endWaitForFirstPost } from '@/platform/firstPost';
import { tokenStorage } from '@/platform/tokenStorage';

import { getCache, readCached } from '../cache';
import { loadCommunityRecord, storeCommunityRecord } from '../community/communityRecord';
import { paintCachedFeed, readCachedFeed } from '../community/feedChoice';
import { registerPushToken } from '../notifications/pushToken';
import { setAppDump } from '../slices/appDump';
import { setCommMetadata, setCommunityId } from '../slices/community';
import { mustAnswer, setBottomTabs, setCommunityMetadata, setCommunityMetadataV2 } from '../slices/communityMetadata';
import { setLoginLimits } from '../slices/optimizeSlice';
import { setActiveSpace, setSpacesSlice } from '../slices/spaces';
import { store } from '../store';
import { needsUpdate } from '../storeUpdate';
import { buildMetadata, type UpdateFlags } from './buildMetadata';
import { overLoginLimit } from './loginLimit';
import { loadInformation, setVerified } from './memberNames';
import { chooseCommunity, session } from './session';

/** The data that decides which screen opens first. */
export type Opening = { firstName?: string; exceeded?: LoginLimits };

type Run = {
  isCurrent: () => boolean;
  open: (opening: Opening) => void;
  /** Called when the requests fail, even if the home opened from the cache. */
  onFailure?: () => void;
};

/** Returns the cached user settings if they are sufficient to open the home. */
async function readCachedSettings() {
  const reply = await readCached<UserSettingsResponse>('user');
  const { user_profile, kyc_details } = reply?.comm_metadata ?? {};
  return user_profile?.first_name && reply?.bottom_tabs?.length && !mustAnswer(kyc_details) ? reply : undefined;
}

/** A failed session check doesn't block start-up. */
const checkSession = async () => (await resultOf(accountApi.fetchSessionsCheck, {})).data;

const fetchSettings = () =>
  asPromise(accountApi.fetchUserSettings, {
    type: 'profilesettings',
    deviceId: device.deviceId,
    is_post_network_release: true,
  });

/** Stores the spaces and the one to open, then returns its tabs. */
async function openSpace({ isCurrent }: Pick<Run, 'isCurrent'>) {
  const [{ data }, formerId] = await Promise.all([
    communityApi.fetchAllSpaces(),
    tokenStorage.fetchToken('activeSpaceId'),
  ]);
  const activeSpace: Partial<Space> = data.pinned_space ?? data.all_spaces?.[0] ?? {};
  const { space_id } = activeSpace;
  if (!isCurrent()) return [];
  if (space_id) await tokenStorage.setToken('activeSpaceId', space_id);
  store.dispatch(
    setSpacesSlice({ activeSpace, spaces: data.all_spaces ?? [], showSpacesToUser: data.show_spaces_to_user }),
  );
  // A home opened from the cache still has the previous space's role, so reload it.
  if (space_id && formerId && space_id !== formerId) void loadCommunityRecord(space_id).catch(() => {});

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
    super_thanks_url: reply.super_thanks_url,
    userPlatformCuts: reply.userPlatformCuts,
    showDashboard: reply.showDashboard && 'true',
  };
  const given = Object.entries(values).filter(([, value]) => value);
  await Promise.all([
    !reply.showDashboard && tokenStorage.removeToken('showDashboard'),
    ...given.map(([key, value]) => tokenStorage.setToken(key, value)),
  ]);
}

function storeMetadata(reply: UserSettingsResponse, updates: UpdateFlags) {
  const metadata = buildMetadata(reply, updates);
  store.dispatch(metadata.has_spaces ? setCommunityMetadataV2(metadata) : setCommunityMetadata(metadata));
  store.dispatch(setCommMetadata({ isCommunityOwner: !!metadata.isOwner, userId: metadata.userId ?? '' }));
}

function apply(reply: UserSettingsResponse, updates: UpdateFlags) {
  store.dispatch(setAppDump({ ...store.getState().appDump, community_app_dump: {} }));
  storeMetadata(reply, updates);
  if (reply.verified) setVerified();
}

/** Opens the home from the cache, with the cached feed if it matches. Returns false if the cache is incomplete. */
async function openFromCache({ isCurrent, open }: Run) {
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

/** True after the member has entered another community from the list of communities. */
function isInOtherCommunity() {
  const { community_id } = store.getState().community;
  return !!community_id && community_id !== ownCommunityId();
}

/** Loads the member and the community's settings. Rejects if there is nothing to show. */
export async function startUp(run: Run) {
  const { isCurrent, open } = run;
  store.dispatch(setCommunityId({ community_id: ownCommunityId() }));

  const isOpen = await openFromCache(run);
  const { feed, communityMetadata } = store.getState();
  if (!feed.activities.length || communityMetadata.isBlocked || communityMetadata.commUnAvailable)
    endWaitForFirstPost();
  if (!isCurrent()) return;

  try {
    const limits = await checkSession();
    if (!isCurrent()) return;
    store.dispatch(setLoginLimits(limits?.status === true ? {} : limits));

    const reply = await fetchSettings();
    const community = reply.comm_metadata;
    if (!community) throw reply;
    const updates = await checkUpdates(community);
    if (community.has_spaces && isCurrent()) reply.bottom_tabs = await openSpace(run);
    if (!isCurrent()) return;

    apply(reply, updates);
    void storeProfile(reply).then(loadInformation);
    void registerPushToken();
    await getCache()?.set('user', JSON.stringify(reply));
    if (!isCurrent()) return;

    const exceeded = overLoginLimit(limits) ? limits : undefined;
    if (exceeded && isMultiCommunity) {
      await chooseCommunity();
    } else {
      open({ firstName: community.user_profile?.first_name, exceeded });
    }
  } catch (reason) {
    run.onFailure?.();
    // If the home opened from the cache, keep showing it.
    if (isCurrent() && !isOpen) throw reason;
  }
}

/** Refetches the member's permissions and purchases. Keeps the tabs, which may belong to the active space. */
export async function reloadUserSettings() {
  if (isInOtherCommunity()) return;
  const startSession = session.get();
  const reply = await fetchSettings();
  if (session.get() !== startSession || isInOtherCommunity() || !reply.comm_metadata) return;
  const { bottom_tabs, doUpdate = false, optionalUpdate = false } = store.getState().communityMetadata;
  const settings = { ...reply, bottom_tabs };
  storeMetadata(settings, { doUpdate, optionalUpdate });
  await getCache()?.set('user', JSON.stringify(settings));
}

/** Restores the feed spaces of the member's own community, which entering a community from the list clears. */
export async function reopenSpaces() {
  const asker = session.get();
  const isCurrent = () => session.get() === asker && !isInOtherCommunity();
  if (!isCurrent() || !store.getState().communityMetadata.has_spaces) return;
  const tabs = await openSpace({ isCurrent });
  if (!isCurrent()) return;
  if (tabs?.length) store.dispatch(setBottomTabs(tabs));
  await loadCommunityRecord(store.getState().spaces.activeSpace?.space_id);
}

/** Runs the start-up again behind the open home. */
export function repeatStartUp() {
  const startSession = session.get();
  return startUp({ isCurrent: () => session.get() === startSession, open: () => {} });
}
