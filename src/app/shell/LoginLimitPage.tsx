import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/components/Button';
import { NoContent } from '@/components/NoContent';
import type { ScreenProps } from '@/state/navigation/params';
import { logoutUser } from '@/state/signOut';

/** Stands in until the list of devices exists. There is no way on from here but signing out. */
export function LoginLimitPage({ route: { params } }: ScreenProps<'LogoutAllInitialScreen'>) {
  const [leaving, setLeaving] = useState(false);
  const { loggedInDevicesCount = 'Several', limit = 'fewer' } = params ?? {};
  return (
    <View style={styles.page}>
      <NoContent
        mainText="Login limit exceeded"
        subText={`${loggedInDevicesCount} devices are logged in; ${limit} may be.`}
      />
      <Button
        label="Logout from this device"
        busy={leaving}
        onPress={() => {
          setLeaving(true);
          void logoutUser();
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, justifyContent: 'center', padding: 16, gap: 24 } });
