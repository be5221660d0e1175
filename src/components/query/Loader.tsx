import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { themeColors } from '@/config/theme';

type Props = { height?: number; size?: 'small' | 'large'; color?: string };

export const Loader = ({ height, size = 'large', color = themeColors.primary_color }: Props) => (
  <View style={styles.row}>
    <ActivityIndicator accessibilityLabel="Loading" size={size} color={color} style={{ height: height || 80 }} />
  </View>
);

const styles = StyleSheet.create({
  row: { flexGrow: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
});
