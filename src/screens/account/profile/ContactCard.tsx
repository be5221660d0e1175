import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, View } from 'react-native';

import type { MemberProfile } from '@/api/community/profile';
import type { IconName } from '@/components/icons';
import { openLinkOrWarn } from '@/components/messages/openLinkOrWarn';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { fullName } from '@/lib/format/words';
import { navigate } from '@/navigation/rootNavigation';

import { card } from './styles';
import type { Viewer } from './useProfile';

type RowProps = { icon: IconName; text: string; action: string; onPress?: () => void };

/** Without `onPress`, the row is plain text. */
function Row({ icon, text, action, onPress }: RowProps) {
  const content = (
    <>
      <Ionicons name={icon} size={20} color={palette.grayLight} />
      <Text numberOfLines={1} style={styles.text}>
        {text}
      </Text>
    </>
  );
  if (!onPress) return <View style={styles.row}>{content}</View>;
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      {content}
      <Text style={styles.action}>{action}</Text>
    </Pressable>
  );
}

/** The contact options that the viewer may use. Renders nothing if there are none. */
export function ContactCard({ profile, viewer }: { profile: MemberProfile; viewer: Viewer }) {
  const { isOwn, seesAll, mayWrite, id } = viewer;
  const phone = (seesAll && profile.phone_number) || undefined;
  const email = (seesAll && profile.login_email) || undefined;
  if (!phone && !email && !mayWrite) return null;
  const open = (address: string) => (isOwn ? undefined : () => void openLinkOrWarn(address));
  return (
    <View style={[card, styles.card]}>
      {phone && <Row icon="call-outline" text={phone} action="Call" onPress={open(`tel:${phone}`)} />}
      {email && <Row icon="mail-outline" text={email} action="Send Mail" onPress={open(`mailto:${email}`)} />}
      {mayWrite && (phone || email) && <View style={styles.divider} />}
      {mayWrite && (
        <Row
          icon="chatbubble-ellipses-outline"
          text="Direct Message"
          action="Chat"
          onPress={() => navigate('DirectChat', { userID: id, channelName: fullName(profile) })}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { paddingVertical: 4 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 48, paddingHorizontal: 16 },
  pressed: { opacity: 0.6 },
  text: { flex: 1, fontSize: 15, lineHeight: 20, color: palette.textBlack },
  action: { ...fontStyles.CircularStdMedium, fontSize: 15, color: palette.blue },
  divider: { height: 1, marginHorizontal: 16, marginVertical: 4, backgroundColor: palette.seperator },
});
