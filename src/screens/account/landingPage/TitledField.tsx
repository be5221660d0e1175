import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { FormField } from '@/components/forms/FormField';
import { Text } from '@/components/text/Text';
import { textStyles } from '@/config/textStyles';

/** A field with a title above it. */
export const TitledField = (props: ComponentProps<typeof FormField>) => (
  <View style={styles.titled}>
    <Text style={textStyles.label}>{props.label}</Text>
    <FormField {...props} />
  </View>
);

const styles = StyleSheet.create({ titled: { gap: 8 } });
