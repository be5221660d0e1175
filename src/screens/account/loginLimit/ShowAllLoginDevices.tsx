import { useQuery } from '@tanstack/react-query';
import { ScrollView, View } from 'react-native';

import { accountApi, communityApi, errorMessage, resultOf } from '@/api';
import { Button } from '@/components/buttons/Button';
import { CommunityScreenHeader } from '@/components/headers/CommunityScreenHeader';
import { BelowSnackbar } from '@/components/messages/BelowSnackbar';
import { Loader } from '@/components/query/Loader';
import { QueryView } from '@/components/query/QueryView';
import { useRequest } from '@/components/query/useRequest';
import type { ScreenProps } from '@/navigation/params';
import type { LoginLimitParams } from '@/navigation/params/account';
import { currentRoute, openOverHome, target } from '@/navigation/rootNavigation';
import { restartApp } from '@/platform/restart';
import { session } from '@/state/auth/session';
import { switchCommunity } from '@/state/community/switchCommunity';
import { showSnackbar, showSuccess } from '@/state/snackbar';

import { DeviceList } from './DeviceList';
import { LimitNotice, styles } from './parts';

const WENT_WRONG = 'Something went wrong, please try again.';

const readDevices = (communityId?: string) =>
  communityApi.getAllActiveLogins({ offset: 0, communityId }).then(
    ({ sessions }) => sessions,
    (reason) => Promise.reject(errorMessage(reason, WENT_WRONG)),
  );

/** Ends the other sessions, then continues to the community or course that was blocked. */
async function logoutOthers({ community, courseId, courseRef, isCohort }: LoginLimitParams) {
  const startSession = session.get();
  await communityApi.logoutFromAllDevices({ communityId: community?.id });
  if (community) await resultOf(accountApi.createSession, { communityId: community.id });
  // Don't navigate if the member has signed out or left the screen meanwhile.
  if (session.get() !== startSession || currentRoute() !== 'ShowAllLoginDevices') return;
  if (community) {
    await switchCommunity(community.id, community);
  } else if (isCohort) {
    openOverHome(target('Cohort', { refCode: courseRef }));
  } else if (courseId || courseRef) {
    openOverHome(target('CoursePreview', { _id: courseId, refCode: courseRef }));
  } else {
    restartApp();
  }
  showSuccess('Logged out from all other devices successfully');
}

export default function ShowAllLoginDevices({ route: { params = {} } }: ScreenProps<'ShowAllLoginDevices'>) {
  const communityId = params.community?.id;
  const query = useQuery({ queryKey: ['loginDevices', communityId], queryFn: () => readDevices(communityId) });
  const [isLeaving, run] = useRequest(showSnackbar);
  const press = () =>
    void run(
      () => logoutOthers(params),
      () => {},
      WENT_WRONG,
    );

  return (
    <View style={styles.page}>
      <CommunityScreenHeader title="Login limit reached" titleLeft />
      {isLeaving ? (
        <Loader />
      ) : (
        <>
          <ScrollView contentContainerStyle={styles.content}>
            <LimitNotice {...params} />
            <QueryView query={query}>{(sessions) => <DeviceList {...sessions} />}</QueryView>
          </ScrollView>
          {!params.hideLogoutAll && (
            <BelowSnackbar style={styles.footer}>
              <Button white label="Logout from all other devices" onPress={press} />
            </BelowSnackbar>
          )}
        </>
      )}
    </View>
  );
}
