import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { IconButton } from '@/components/buttons/IconButton';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';
import { useAppSelector } from '@/state/store';
import { updateApp } from '@/state/storeUpdate';

/** Dismissible prompt for an optional app update. */
export default function AppUpdateNudge() {
  const [isDismissed, setIsDismissed] = useState(false);
  const { optionalUpdate, optionalUpdateString, optionalUpdateColor } = useAppSelector(
    ({ communityMetadata }) => communityMetadata,
  );
  if (!optionalUpdate || isDismissed) return null;
  return (
    <View style={styles.banner}>
      <View style={styles.texts}>
        <Text accessibilityRole="header" style={styles.title}>
          Update available
        </Text>
        <Text style={styles.text}>
          {optionalUpdateString || "We've added some cool features in this update. Don't miss out."}
        </Text>
      </View>
      <View style={styles.action}>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="Update"
          onPress={() => void updateApp()}
          style={({ pressed }) => [
            styles.button,
            { backgroundColor: optionalUpdateColor || palette.bgGold },
            pressed && styles.pressed,
          ]}
        >
          <Text style={styles.label}>Update</Text>
        </Pressable>
      </View>
      <IconButton
        icon="close-circle"
        label="Not now"
        color={palette.pureWhite}
        onPress={() => setIsDismissed(true)}
        style={styles.close}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  banner: { flexDirection: 'row', padding: 16, paddingRight: 44, backgroundColor: themeColors.primary_color },
  texts: { flex: 6, gap: 4 },
  title: { ...fontStyles.CircularStdMedium, fontSize: 18, lineHeight: 24, color: palette.pureWhite },
  text: { fontSize: 14, lineHeight: 20, color: palette.pureWhite },
  action: { flex: 4, alignItems: 'center', justifyContent: 'center' },
  button: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 20, borderRadius: 8 },
  label: { ...fontStyles.CircularStdMedium, fontSize: 15, color: palette.black },
  pressed: { opacity: 0.7 },
  close: { position: 'absolute', top: 0, right: 0 },
});
