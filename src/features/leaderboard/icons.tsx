import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';

import { Image } from '@/components/pictures/Image';

type Props = { size?: number };

/** The unit of points and XP. */
export const StarIcon = ({ size = 16 }: Props) => <Ionicons aria-hidden name="star" size={size} color="#F5B921" />;

/** The community's own coin picture, or a plain coin. */
export const CoinIcon = ({ size = 16, uri }: Props & { uri?: string }) =>
  uri ? (
    <Image source={uri} contentFit="contain" style={{ width: size, height: size }} />
  ) : (
    <View aria-hidden style={[styles.coin, { width: size, height: size }]}>
      <View style={styles.face} />
    </View>
  );

const styles = StyleSheet.create({
  coin: { padding: 2, borderRadius: 999, backgroundColor: '#F5B921' },
  face: { flex: 1, borderWidth: 1, borderRadius: 999, borderColor: '#C98A0B', backgroundColor: '#FFD96A' },
});
