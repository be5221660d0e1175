import { StyleSheet, View } from 'react-native';

import { Touchable } from '@/components/buttons/Touchable';
import { openLinkOrWarn } from '@/components/messages/openLinkOrWarn';
import { Text } from '@/components/text/Text';
import { useWording } from '@/components/text/wording';
import { buildConfig } from '@/config/build';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';
import { navigate } from '@/navigation/rootNavigation';
import { useAppSelector } from '@/state/store';

/** Plain text instead of a link while its URL is unknown. */
const Terms = ({ name, address, color }: { name: string; address?: string; color: string }) =>
  address ? (
    <Text accessibilityRole="link" onPress={() => void openLinkOrWarn(address)} style={[styles.link, { color }]}>
      {name}
    </Text>
  ) : (
    <Text style={{ color }}>{name}</Text>
  );

function OtherWay({ label, color, onPress }: { label: string; color: string; onPress: () => void }) {
  const wording = useWording();
  return (
    <Touchable label={wording(label)} onPress={onPress} style={styles.otherWay}>
      <Text style={[styles.otherWayText, { color }]}>{label}</Text>
    </Touchable>
  );
}

/** The consent notice and the other ways to sign in. `ink` replaces their colours on a coloured background. */
export function SignInLinks({ ink }: { ink?: string }) {
  const { tnc, privacy_policy, app_name, allow_user_name_password_login } = useAppSelector(({ appDump }) => appDump);
  const color = ink ?? palette.grayLight;
  const accent = ink ?? themeColors.primary_color;
  return (
    <View>
      <Text style={[styles.consent, { color }]}>
        <Text style={{ color }}>By proceeding, I accept the</Text>{' '}
        <Terms name="Terms & Conditions" address={tnc} color={color} /> &{' '}
        <Terms name="Privacy Policy" address={privacy_policy} color={color} /> and allow{' '}
        {app_name ?? buildConfig.app_name} to contact me through WhatsApp messages or phone calls.
      </Text>
      <Text aria-hidden numberOfLines={1} style={[styles.or, { color: ink ?? palette.hint }]}>
        -------------------------------- or --------------------------------
      </Text>
      <OtherWay label="Already a member? Login by email" color={accent} onPress={() => navigate('EmailOTPLogin')} />
      {allow_user_name_password_login && (
        <OtherWay label="Login by user name" color={accent} onPress={() => navigate('UsernamePasswordLogin')} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  consent: { marginBottom: 24, fontSize: 13, lineHeight: 20, textAlign: 'center' },
  link: { textDecorationLine: 'underline' },
  or: { fontSize: 12, textAlign: 'center' },
  otherWay: { alignItems: 'center', justifyContent: 'center' },
  otherWayText: { fontSize: 15, textAlign: 'center' },
});
