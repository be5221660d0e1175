import { Pressable, StyleSheet, View } from 'react-native';

import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';
import { navigate } from '@/navigation/rootNavigation';
import { buildSettings } from '@/platform/buildValues';

const example = buildSettings.exampleProfileUserId;

/** Explains what a profile intro is for. */
export const About = () => (
  <View style={[styles.box, !example && styles.alone]}>
    <Text style={styles.text}>
      When you upload a video or image, it will come up in your profile page. Add details about why a user should join
      your groups, channels or do a paid conversation with you!
    </Text>
    {example ? (
      <Pressable
        accessibilityRole="link"
        onPress={() => navigate('Profile', { userID: example })}
        style={({ pressed }) => [styles.link, pressed && styles.pressed]}
      >
        <Text style={styles.linkText}>Check example</Text>
      </Pressable>
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  box: { padding: 16, paddingBottom: 4, borderRadius: 12, backgroundColor: palette.itemSep },
  alone: { paddingBottom: 16 },
  text: { fontSize: 14, lineHeight: 20, color: palette.textBlack },
  link: { minHeight: 44, alignSelf: 'flex-start', justifyContent: 'center', paddingRight: 16 },
  pressed: { opacity: 0.6 },
  linkText: { ...fontStyles.CircularStdMedium, fontSize: 12, color: themeColors.primary_color },
});
