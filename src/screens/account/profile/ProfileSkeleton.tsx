import { StyleSheet, View } from 'react-native';

import { Pulse, RoundShape, Shape } from '@/components/query/Skeleton';

import { card } from './styles';

/** Skeleton shown while the profile loads. */
export const ProfileSkeleton = () => (
  <View accessibilityRole="progressbar" accessibilityLabel="Loading">
    <View style={[card, styles.details]}>
      <Pulse style={styles.groups}>
        <View style={styles.top}>
          <RoundShape size={48} />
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
      </Pulse>
    </View>
    <Pulse style={[styles.groups, styles.body]}>
      <Shape height={104} />
      <Shape width={100} height={16} />
      <Shape />
      <Shape />
      <Shape width="60%" />
    </Pulse>
  </View>
);

const styles = StyleSheet.create({
  details: { marginTop: -80, marginHorizontal: 16, padding: 16 },
  top: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { gap: 12 },
  groups: { gap: 16 },
  body: { padding: 16 },
});
