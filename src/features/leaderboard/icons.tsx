import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';

type Props = { size?: number };

/** The unit of points and XP. */
export const StarIcon = ({ size = 16 }: Props) => <Ionicons aria-hidden name="star" size={size} color="#F5B921" />;

export const CoinIcon = ({ size = 16 }: Props) => (
  <View aria-hidden style={[styles.coin, { width: size, height: size }]}>
    <View style={styles.face} />
  </View>
);

const styles = StyleSheet.create({
  coin: { padding: 2, borderRadius: 999, backgroundColor: '#F5B921' },
  face: { flex: 1, borderWidth: 1, borderRadius: 999, borderColor: '#C98A0B', backgroundColor: '#FFD96A' },
});
