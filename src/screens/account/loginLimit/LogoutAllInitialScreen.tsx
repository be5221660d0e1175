import { useIsFocused, useNavigation } from '@react-navigation/native';
import { ScrollView, View } from 'react-native';

import { accountApi, asPromise } from '@/api';
import { Button } from '@/components/buttons/Button';
import { CommunityScreenHeader } from '@/components/headers/CommunityScreenHeader';
import { BelowSnackbar } from '@/components/messages/BelowSnackbar';
import { useRequest } from '@/components/query/useRequest';
import { useBackKey } from '@/components/useBackKey';
import { isMultiCommunity } from '@/config/build';
import { useSignOut } from '@/features/home/useSignOut';
import type { ScreenProps } from '@/navigation/params';
import { goBack, navigate, openOverHome } from '@/navigation/rootNavigation';
import { showSnackbar } from '@/state/snackbar';

import { LimitNotice, styles } from './parts';

/** Blocks a member who is logged in on more devices than the community or course allows. */
export default function LogoutAllInitialScreen({ route: { params = {} } }: ScreenProps<'LogoutAllInitialScreen'>) {
  const { community, courseId, courseRef } = params;
  const navigation = useNavigation();
  const signOut = useSignOut();
  const [isLeaving, run] = useRequest(showSnackbar);
  const isForCourse = !!(courseId || courseRef);
  const toHome = () => isForCourse && openOverHome();
  const canGoBack = isMultiCommunity && !isForCourse;
  useBackKey(useIsFocused() && !canGoBack, toHome);

  async function leave() {
    if (!community) return void (await signOut());
    await asPromise(accountApi.deleteSession, { communityId: community.id });
    if (navigation.isFocused()) goBack();
  }

  return (
    <View style={styles.page}>
      <CommunityScreenHeader
        title="Login limit exceeded"
        titleLeft
        hideBack={!isMultiCommunity && !isForCourse}
        customGoBack={canGoBack ? undefined : toHome}
      />
      <ScrollView contentContainerStyle={styles.content}>
        <LimitNotice {...params} />
      </ScrollView>
      <BelowSnackbar style={styles.footer}>
        <Button
          label="View All Devices"
          dark
          disabled={isLeaving}
          onPress={() => navigate('ShowAllLoginDevices', params)}
        />
        <Button white label="Logout from this device" busy={isLeaving} onPress={() => void run(leave)} />
      </BelowSnackbar>
    </View>
  );
}
