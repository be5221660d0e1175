import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';

import { TextInput } from '@/components/TextInput';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';

export const Field = ({ style, ...rest }: ComponentProps<typeof TextInput>) => (
  <TextInput
    mode="outlined"
    accessibilityLabel={rest.placeholder}
    autoCapitalize="none"
    autoCorrect={false}
    outlineColor={palette.inputBorder}
    activeOutlineColor={themeColors.primary_color}
    outlineStyle={styles.outline}
    style={[styles.field, style]}
    {...rest}
  />
);

const styles = StyleSheet.create({
  field: { backgroundColor: palette.pureWhite },
  outline: { borderRadius: 12 },
});
