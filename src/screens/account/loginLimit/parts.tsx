import { StyleSheet, View } from 'react-native';

import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import type { LoginLimitParams } from '@/navigation/params/account';

/** Shows the number of logged-in devices and the limit. */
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
});
