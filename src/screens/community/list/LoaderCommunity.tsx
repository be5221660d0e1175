import { StyleSheet, View } from 'react-native';

import { Pulse } from '@/components/query/Skeleton';
import { width } from '@/components/sizes';

const Row = ({ isRound = false }) => (
  <View style={styles.row}>
    <View style={[styles.shape, styles.picture, isRound && styles.round]} />
    <View style={styles.bars}>
      <View style={[styles.shape, { width: width - 150, height: 20 }]} />
      <View style={[styles.shape, { width: width - 200, height: 10 }]} />
    </View>
  </View>
);

/** The skeleton of one community card. */
export const LoaderCommunity = () => (
  <Pulse style={styles.card}>
    <Row />
    <View style={[styles.shape, { width: width - 50, height: 20 }]} />
    <Row isRound />
    <Row isRound />
  </Pulse>
);

const styles = StyleSheet.create({
  card: { gap: 10, marginTop: 50, marginHorizontal: 20 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 20 },
  bars: { gap: 6 },
  shape: { borderRadius: 4, backgroundColor: '#ECEFF1' },
  picture: { width: 60, height: 60 },
  round: { borderRadius: 30 },
});
