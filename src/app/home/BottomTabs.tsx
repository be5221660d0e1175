import { lazy, useEffect } from 'react';

import { isMultiCommunity } from '@/config/build';
import { sendUserDetails, sendUserLogin } from '@/state/analytics';
import { loadCommunityDetails, openCommunityRecord } from '@/state/community/communityRecord';
import { loginLimitParams, overLoginLimit } from '@/state/auth/loginLimit';
import { openAlone, target } from '@/navigation/rootNavigation';
import { store, useAppSelector } from '@/state/store';

import { HomeTabs } from './HomeTabs';
import { CommunityGone, UpdateRequired } from './notices';
import { SideDrawer } from './SideDrawer';

const OnboardingGate = lazy(() => import('./OnboardingGate'));

/** What the home shows is already there from the start; this brings the rest. */
function refresh() {
  const { communityMetadata, community } = store.getState();
  const log = (reason: unknown) => console.warn('The community could not be read', reason);
  openCommunityRecord().catch(log);
  loadCommunityDetails().catch(log);
  sendUserLogin(communityMetadata.userId);
  void sendUserDetails(community.community_id);
}

/** A start from the cache learns only later that too many devices are signed in. */
function useLoginLimit() {
  const limits = useAppSelector(({ optimizeSlice }) => optimizeSlice.loginLimits);
  useEffect(() => {
    if (limits && !isMultiCommunity && overLoginLimit(limits)) {
      openAlone(target('LogoutAllInitialScreen', loginLimitParams(limits)));
    }
  }, [limits]);
}

export function BottomTabs() {
  const { commUnAvailable, doUpdate, kyc_details: kyc } = useAppSelector(({ communityMetadata }) => communityMetadata);
  useEffect(refresh, []);
  useLoginLimit();

  if (commUnAvailable) return <CommunityGone />;
  if (doUpdate) return <UpdateRequired />;
  if (kyc?.is_required && kyc.data && !kyc.is_verified) return <OnboardingGate />;
  return (
    <SideDrawer>
      <HomeTabs />
    </SideDrawer>
  );
}
