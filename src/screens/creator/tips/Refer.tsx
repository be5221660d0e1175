import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet } from 'react-native';

import { ScreenHeader } from '@/components/headers/ScreenHeader';
import { palette } from '@/config/palette';
import { buildSettings } from '@/platform/buildValues';

import { LinkCard } from './LinkCard';

export default function Refer() {
  return (
    <>
      <ScreenHeader title="Invite Friends">
        <Ionicons aria-hidden name="people-outline" size={24} color={palette.pureWhite} style={styles.icon} />
      </ScreenHeader>
      <LinkCard
        icon="people"
        link={buildSettings.inviteLink}
        text="Invite your friends on Zove and you both earn Zove coins which can be used to win prizes daily!"
        shareLabel="INVITE"
        shareTitle="Join me on Zove"
        shareMessage="Join me on Zove "
      />
    </>
  );
}

const styles = StyleSheet.create({ icon: { marginHorizontal: 12 } });
