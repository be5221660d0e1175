import { StyleSheet, View } from 'react-native';

import { palette } from '@/config/palette';

/** Positioned at the top right of an avatar. */
export const OnlineDot = () => <View accessible role="img" aria-label="Online" style={styles.dot} />;

const styles = StyleSheet.create({
  dot: {
    position: 'absolute',
    top: 1,
    right: 0,
    width: 10,
    height: 10,
    borderRadius: 5,
    backgroundColor: palette.green,
    boxShadow: `0 0 0 2px ${palette.pureWhite}`,
  },
});
