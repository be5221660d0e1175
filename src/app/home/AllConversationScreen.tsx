import { StyleSheet, View } from 'react-native';

import { ScreenHeader } from '@/components/ScreenHeader';
import { WHITE_LABEL } from '@/config/app';
import type { ScreenProps } from '@/state/navigation/params';

import { usePushNotifications } from '../notifications';
import { BottomTabs } from './BottomTabs';
import { HomeTabsScreen } from './HomeTabsScreen';

/** The home: of one creator's community, or of the product itself. */
export function AllConversationScreen({ route: { params } }: ScreenProps<'Home'>) {
  usePushNotifications();
  if (WHITE_LABEL) return <BottomTabs />;
  return (
    <View style={styles.fill}>
      <ScreenHeader title="ZOVE" hideBack />
      <HomeTabsScreen tab={params?.tab} />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
