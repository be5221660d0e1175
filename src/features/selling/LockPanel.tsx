import Ionicons from '@expo/vector-icons/Ionicons';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

import { GROWTH } from '@/components/sizes';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';

const corners = [
  { top: 0, left: 0, borderTopWidth: 2, borderLeftWidth: 2 },
  { top: 0, right: 0, borderTopWidth: 2, borderRightWidth: 2 },
  { bottom: 0, left: 0, borderBottomWidth: 2, borderLeftWidth: 2 },
  { bottom: 0, right: 0, borderBottomWidth: 2, borderRightWidth: 2 },
];

const rings = [190, 270, 350, 430];

/** The placeholder for a locked message's content. */
export const LockPanel = ({ title }: { title: string }) => (
  <LinearGradient
    colors={[palette.purpleGradient1, palette.purpleGradient2]}
    start={{ x: 0, y: 0 }}
    end={{ x: 1, y: 1 }}
    style={styles.panel}
  >
    {rings.map((size) => (
      <View key={size} style={[styles.ring, { width: size, height: size, borderRadius: size / 2 }]} />
    ))}
    <View style={styles.veil}>
      {corners.map((corner, index) => (
        <View key={index} style={[styles.corner, corner]} />
      ))}
      <View style={styles.lock}>
        <Ionicons name="lock-closed" size={20} color={palette.purpleGradient1} />
      </View>
      <Text maxFontSizeMultiplier={GROWTH.label} style={styles.title}>
        {title}
      </Text>
    </View>
  </LinearGradient>
);

const styles = StyleSheet.create({
  panel: { height: 180, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  ring: { position: 'absolute', backgroundColor: palette.pureWhite, opacity: 0.04 },
  veil: {
    position: 'absolute',
    top: 40,
    bottom: 40,
    left: 32,
    right: 32,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    backgroundColor: 'rgba(0, 0, 0, 0.1)',
  },
  corner: { position: 'absolute', width: 37, height: 37, borderColor: palette.pureWhite },
  lock: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: palette.pureWhite,
  },
  title: { ...fontStyles.CircularStdMedium, fontSize: 18, textAlign: 'center', color: palette.pureWhite },
});
