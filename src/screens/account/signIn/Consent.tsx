import { StyleSheet } from 'react-native';

import type { AppDump } from '@/api/community/communities';
import { openLinkOrWarn } from '@/components/messages/openLinkOrWarn';
import { Text } from '@/components/text/Text';
import { buildConfig } from '@/config/build';
import { palette } from '@/config/palette';

const Terms = ({ name, address }: { name: string; address?: string }) =>
  address ? (
    <Text accessibilityRole="link" onPress={() => void openLinkOrWarn(address)} style={[styles.text, styles.link]}>
      {name}
    </Text>
  ) : (
    <Text style={styles.text}>{name}</Text>
  );

/** The consent notice. The terms are plain text instead of links while their URLs are unknown. */
export const Consent = ({ tnc, privacy_policy, app_name }: AppDump) => (
  <Text style={[styles.text, styles.line]}>
    <Text style={styles.text}>By proceeding, I accept the</Text> <Terms name="Terms & Conditions" address={tnc} /> &{' '}
    <Terms name="Privacy Policy" address={privacy_policy} /> and allow {app_name ?? buildConfig.app_name} to contact me
    through WhatsApp messages or phone calls.
  </Text>
);

const styles = StyleSheet.create({
  text: { fontSize: 13, lineHeight: 20, color: palette.grayLight },
  line: { textAlign: 'center' },
  link: { textDecorationLine: 'underline' },
});
