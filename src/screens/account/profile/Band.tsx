import Ionicons from '@expo/vector-icons/Ionicons';
import { LinearGradient } from 'expo-linear-gradient';
import { Pressable, StyleSheet } from 'react-native';

import type { IconName } from '@/components/icons';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';
import { goBack, navigate } from '@/navigation/rootNavigation';

// Shades of a single hue: the brand's secondary colour is often too pale for white text.
const shades = ['rgba(0, 0, 0, 0.4)', 'rgba(0, 0, 0, 0)'] as const;

type ActionProps = { icon: IconName; label: string; onPress: () => void };

const Action = ({ icon, label, onPress }: ActionProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    onPress={onPress}
    style={({ pressed }) => [styles.action, pressed && styles.pressed]}
  >
    <Ionicons name={icon} size={20} color={palette.pureWhite} />
    <Text style={styles.label}>{label}</Text>
  </Pressable>
);

/** The gradient behind the top of the details card, with the back and edit buttons. */
export const Band = ({ isOwn }: { isOwn: boolean }) => (
  <LinearGradient colors={shades} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={styles.band}>
    <Action icon="arrow-back" label="Back" onPress={goBack} />
    {isOwn && <Action icon="pencil" label="Edit Profile" onPress={() => navigate('UserProfileSettings')} />}
  </LinearGradient>
);

const styles = StyleSheet.create({
  band: {
    height: 150,
    flexDirection: 'row',
    alignItems: 'flex-start',
    justifyContent: 'space-between',
    paddingHorizontal: 8,
    paddingTop: 12,
    backgroundColor: themeColors.primaryGradient_color,
  },
  action: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44, paddingHorizontal: 8 },
  pressed: { opacity: 0.6 },
  label: { ...fontStyles.CircularStdMedium, fontSize: 16, color: palette.pureWhite },
});
