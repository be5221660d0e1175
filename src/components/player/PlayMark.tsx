import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';

import { palette } from '@/config/palette';

/** Centred over its parent. */
export const PlayMark = () => (
  <View style={styles.cover}>
    <View style={styles.disc}>
      <Ionicons name="play" size={28} color={palette.pureWhite} style={styles.icon} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  disc: {
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 28,
    borderColor: palette.pureWhite,
    backgroundColor: palette.pictureShade,
  },
  icon: { marginLeft: 4 },
});
