import { ActivityIndicator, StyleSheet } from 'react-native';

import { Text } from '@/components/text/Text';
import { View } from '@/components/View';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';

/** Shown while an over-the-air update downloads. */
export const AppUpdate = () => (
  <View style={styles.page}>
    <ActivityIndicator size="small" color={themeColors.primary_color} />
    <Text style={styles.text}>Updating App</Text>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 10, backgroundColor: palette.pureWhite },
  text: { fontSize: 16, fontWeight: 'bold', color: palette.black },
});
