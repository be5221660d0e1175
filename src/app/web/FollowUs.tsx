import { View } from 'react-native';

import { DrawerRow } from '@/app/home/DrawerRow';
import { openOrTell } from '@/components/messages/openOrTell';
import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { buildSettings } from '@/platform/buildValues';

export default function FollowUs() {
  const { instagramUrl, twitterUrl, facebookUrl } = buildSettings;
  return (
    <View>
      <ScreenHeader title="Affiliate" />
      <DrawerRow label="Instagram" icon="logo-instagram" onPress={() => void openOrTell(instagramUrl)} />
      <DrawerRow label="Twitter" icon="logo-twitter" onPress={() => void openOrTell(twitterUrl)} />
      <DrawerRow label="Facebook" icon="logo-facebook" onPress={() => void openOrTell(facebookUrl)} />
    </View>
  );
}
