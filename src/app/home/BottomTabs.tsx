import { lazy, useEffect } from 'react';

import { isMultiCommunity } from '@/config/build';
import { openAlone, target } from '@/navigation/rootNavigation';
import { sendUserDetails, sendUserLogin } from '@/state/analytics';
import { loginLimitParams, overLoginLimit } from '@/state/auth/loginLimit';
import { loadCommunityDetails, loadCommunityRecord } from '@/state/community/communityRecord';
import { mustAnswer } from '@/state/slices/communityMetadata';
import { store, useAppSelector } from '@/state/store';

import { HomeTabs } from './HomeTabs';
import { CommunityGone, UpdateRequired } from './notices';
import { SideDrawer } from './SideDrawer';

const OnboardingGate = lazy(() => import('./OnboardingGate'));

/** Loads the community data that start-up doesn't need for the first render. */
function refresh() {
  const { communityMetadata, community } = store.getState();
  const log = (reason: unknown) => console.warn('The community could not be read', reason);
  loadCommunityRecord().catch(log);
  loadCommunityDetails().catch(log);
  sendUserLogin(communityMetadata.userId);
  void sendUserDetails(community.community_id);
}

/** After a start from the cache, the login limit is known only once the home has mounted. */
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
  if (mustAnswer(kyc)) return <OnboardingGate />;
  return (
    <SideDrawer>
      <HomeTabs />
    </SideDrawer>
  );
}
