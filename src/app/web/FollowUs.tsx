import { View } from 'react-native';

import { DrawerRow } from '@/app/home/DrawerRow';
import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { openLinkOrWarn } from '@/components/messages/openLinkOrWarn';
import { buildSettings } from '@/platform/buildValues';

export default function FollowUs() {
  const { instagramUrl, twitterUrl, facebookUrl } = buildSettings;
  return (
    <View>
      <ScreenHeader title="Affiliate" />
      <DrawerRow label="Instagram" icon="logo-instagram" onPress={() => void openLinkOrWarn(instagramUrl)} />
      <DrawerRow label="Twitter" icon="logo-twitter" onPress={() => void openLinkOrWarn(twitterUrl)} />
      <DrawerRow label="Facebook" icon="logo-facebook" onPress={() => void openLinkOrWarn(facebookUrl)} />
    </View>
  );
}
