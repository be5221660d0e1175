import { StyleSheet, View } from 'react-native';

import { Pulse } from '@/components/query/Skeleton';

const Row = ({ isRound = false }) => (
  <View style={styles.row}>
    <View style={[styles.shape, styles.picture, isRound && styles.round]} />
    <View style={styles.bars}>
      <View style={[styles.shape, { height: 20, marginRight: 30 }]} />
      <View style={[styles.shape, { height: 10, marginRight: 80 }]} />
    </View>
  </View>
);

/** The skeleton of one community card. */
export const LoaderCommunity = () => (
  <Pulse style={styles.card}>
    <Row />
    <View style={[styles.shape, { height: 20, marginRight: 10 }]} />
    <Row isRound />
    <Row isRound />
  </Pulse>
);

const styles = StyleSheet.create({
  card: { gap: 10, marginTop: 50, marginHorizontal: 20 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 20 },
  bars: { flex: 1, gap: 6 },
  shape: { borderRadius: 4, backgroundColor: '#ECEFF1' },
  picture: { width: 60, height: 60 },
  round: { borderRadius: 30 },
});
