import Ionicons from '@expo/vector-icons/Ionicons';
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { FormField } from '@/components/forms/FormField';
import { formTitle } from '@/components/forms/FormGroup';
import { IconButton } from '@/components/IconButton';
import { Text } from '@/components/Text';
import { palette } from '@/config/palette';

/** A field below its title. */
export const TitledField = (props: ComponentProps<typeof FormField>) => (
  <View style={styles.titled}>
    <Text style={formTitle}>{props.label}</Text>
    <FormField {...props} />
  </View>
);

type RemoveProps = { label: string; color: string; onPress: () => void };

/** At the top right of what it takes away. */
export const RemoveButton = ({ label, color, onPress }: RemoveProps) => (
  <IconButton
    icon={
      <View style={[styles.disc, { backgroundColor: color }]}>
        <Ionicons name="close" size={16} color={palette.pureWhite} />
      </View>
    }
    label={label}
    onPress={onPress}
    style={styles.corner}
  />
);

const styles = StyleSheet.create({
  titled: { gap: 8 },
  corner: { position: 'absolute', top: 0, right: 0 },
  disc: {
    width: 26,
    height: 26,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 13,
    borderColor: palette.pureWhite,
  },
});
