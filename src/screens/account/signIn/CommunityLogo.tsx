import { StyleSheet, View } from 'react-native';

import { Avatar } from '@/components/avatars/Avatar';
import { buildConfig } from '@/config/build';
import { useAppSelector } from '@/state/store';

const places = ['flex-start', 'center', 'flex-end'] as const;

export function CommunityLogo() {
  const { app_logo, app_name = buildConfig.app_name, community_app_dump } = useAppSelector(({ appDump }) => appDump);
  const alignItems = places.find((place) => place === community_app_dump?.first_screens?.align) ?? 'center';
  return (
    <View style={[styles.row, { alignItems }]}>
      <Avatar uri={app_logo} name={app_name} size={100} />
    </View>
  );
}

const styles = StyleSheet.create({ row: { marginVertical: 8 } });
