import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { textStyles } from '@/config/textStyles';
import { themeColors } from '@/config/theme';

import { Announced } from '../text/Announced';

/** Shown while picked files are on their way. See `whilePicking`. */
export const AddingFiles = () => (
  <View style={styles.row}>
    <ActivityIndicator color={themeColors.primary_color} />
    <Announced style={textStyles.note}>Adding what you picked…</Announced>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingVertical: 12 },
});
