import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/components/buttons/Button';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';
import { withQuery } from '@/platform/address';
import { buildSettings } from '@/platform/buildValues';
import type { Receipt } from '@/state/links/purchases';
import { openUrl } from '@/state/links/salesPage';

import { ChatBackdrop } from '../look/ChatBackdrop';

type Props = { otherUserID: string; receipt: Receipt };

/** Paywall for a direct chat. Rendered below the header, so the back button stays available. */
export default function FreeTrial({ otherUserID, receipt }: Props) {
  const host = buildSettings.offeringHost;
  const start = () => openUrl(host && withQuery(`https://${host}/chat`, { otherUserId: otherUserID }), receipt);
  return (
    <View style={styles.screen}>
      <ChatBackdrop />
      <View role="dialog" aria-label="Free trial" style={styles.card}>
        <Ionicons name="lock-closed" size={32} color={themeColors.primary_color} style={styles.lock} />
        <Text style={styles.text}>
          To start free trial, you will be charged ₹5 which will be auto refunded back to your account in next 2 days!
        </Text>
        <Button label="Start free trial" onPress={start} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', padding: 24 },
  card: { gap: 16, padding: 24, borderRadius: 16, backgroundColor: palette.pureWhite },
  lock: { alignSelf: 'center' },
  text: { fontSize: 16, lineHeight: 22, textAlign: 'center', color: palette.textBlack },
});
