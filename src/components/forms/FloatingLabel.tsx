import { StyleSheet, View } from 'react-native';

import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';

import { GROWTH } from '../sizes';
import { Text } from '../text/Text';

/** The space above a field's border that its floating label needs. */
export const labelRoom = { paddingTop: 6 };

/** A label on the top border of its parent, where a `FormField`'s own label floats to. */
export const FloatingLabel = ({ label, disabled = false }: { label: string; disabled?: boolean }) => (
  <View aria-hidden style={styles.floating}>
    <View style={[styles.notch, disabled && styles.disabled]} />
    <Text numberOfLines={1} maxFontSizeMultiplier={GROWTH.label} style={styles.label}>
      {label}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  floating: { position: 'absolute', top: -9, left: 11, maxWidth: '85%', paddingHorizontal: 4, pointerEvents: 'none' },
  // Hides only the border behind the label, so that any page colour works.
  notch: { position: 'absolute', top: 8, left: 0, right: 0, height: 3, zIndex: -1, backgroundColor: palette.pureWhite },
  disabled: { backgroundColor: palette.itemSep },
  label: { ...textStyles.caption, color: palette.hint },
});
