import { useRef } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';

import { Text } from '@/components/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import type { LoginLimitParams } from '@/state/navigation/params/account';

/** A press within a second of the last one does nothing. */
export function useSinglePress(act: () => unknown) {
  const last = useRef(-Infinity);
  return () => {
    const isNew = Date.now() - last.current >= 1000;
    last.current = Date.now();
    if (isNew) act();
  };
}

/** Says how many devices are logged in, and how many may be. */
export const LimitNotice = ({ loggedInDevicesCount, limit }: LoginLimitParams) => (
  <>
    <Text accessibilityRole="header" style={styles.headline}>
      {`You're logged into ${loggedInDevicesCount ?? 'several'} devices!`}
    </Text>
    <View style={styles.box}>
      <Text style={styles.text}>
        {'This Platform is meant for personal usage and can be used on only '}
        <Text style={[styles.text, styles.strong]}>{`${limit ?? 'a few'} devices at a time. `}</Text>
        Please logout from other devices to continue.
      </Text>
    </View>
  </>
);

type Props = { label: string; busy?: boolean; onPress: () => void };

/** The button that logs out. */
export const WhiteButton = ({ label, busy = false, onPress }: Props) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    accessibilityState={{ busy, disabled: busy }}
    disabled={busy}
    onPress={onPress}
    style={({ pressed }) => [styles.button, pressed && styles.pressed]}
  >
    {busy ? <ActivityIndicator color={palette.textBlack} /> : <Text style={styles.label}>{label}</Text>}
  </Pressable>
);

export const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: palette.blueBackground },
  content: { flexGrow: 1, gap: 16, padding: 16 },
  footer: { gap: 12, padding: 16 },
  headline: { ...fontStyles.CircularStdBold, fontSize: 24, lineHeight: 32, marginTop: 8, color: palette.textBlack },
  box: {
    padding: 16,
    borderRadius: 12,
    backgroundColor: palette.pureWhite,
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.08)',
  },
  text: { fontSize: 16, lineHeight: 24, color: palette.grayLight },
  strong: { ...fontStyles.CircularStdMedium, color: palette.textBlack },
  button: {
    minHeight: 52,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: palette.inputBorder,
    backgroundColor: palette.pureWhite,
  },
  pressed: { opacity: 0.7 },
  label: { ...fontStyles.CircularStdMedium, fontSize: 17, color: palette.textBlack },
});
