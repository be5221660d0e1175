import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { palette } from '@/config/palette';

import { card } from './styles';

const pulse = {
  animationName: { from: { opacity: 1 }, to: { opacity: 0.4 } },
  animationDuration: '800ms',
  animationIterationCount: 'infinite',
  animationDirection: 'alternate',
} as const;

const Shape = ({ width, height = 12 }: { width: number | `${number}%`; height?: number }) => (
  <View style={[styles.shape, { width, height }]} />
);

/** Skeleton shown while the profile loads. */
export const ProfileSkeleton = () => (
  <View accessibilityRole="progressbar" accessibilityLabel="Loading">
    <View style={[card, styles.details]}>
      <Animated.View style={[pulse, styles.groups]}>
        <View style={styles.top}>
          <View style={styles.picture} />
          <View style={styles.texts}>
            <Shape width={160} height={18} />
            <Shape width={110} />
          </View>
        </View>
        <Shape width={90} height={28} />
        <View style={styles.top}>
          <Shape width="40%" height={40} />
          <Shape width="40%" height={40} />
        </View>
      </Animated.View>
    </View>
    <Animated.View style={[pulse, styles.groups, styles.body]}>
      <Shape width="100%" height={104} />
      <Shape width={100} height={16} />
      <Shape width="100%" />
      <Shape width="100%" />
      <Shape width="60%" />
    </Animated.View>
  </View>
);

const styles = StyleSheet.create({
  details: { marginTop: -80, marginHorizontal: 16, padding: 16 },
  top: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  picture: { width: 48, height: 48, borderRadius: 24, backgroundColor: palette.grayVar3 },
  texts: { gap: 12 },
  groups: { gap: 16 },
  body: { padding: 16 },
  shape: { borderRadius: 8, backgroundColor: palette.grayVar3 },
});
