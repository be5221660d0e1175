import { StyleSheet, View } from 'react-native';

import { NoContent } from '@/components/NoContent';
import { SignOutButton } from '@/components/SignOutButton';
import type { ScreenProps } from '@/state/navigation/params';

/** Stands in until the list of devices exists. There is no way on from here but signing out. */
export function LoginLimitPage({ route: { params } }: ScreenProps<'LogoutAllInitialScreen'>) {
  const { loggedInDevicesCount = 'Several', limit = 'fewer' } = params ?? {};
  return (
    <View style={styles.page}>
      <NoContent
        mainText="Login limit exceeded"
        subText={`${loggedInDevicesCount} devices are logged in; ${limit} may be.`}
      />
      <SignOutButton label="Logout from this device" />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, justifyContent: 'center', padding: 16, gap: 24 } });
