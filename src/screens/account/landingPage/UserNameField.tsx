import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { FormField } from '@/components/forms/FormField';
import { Announced } from '@/components/text/Announced';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';

import { useIsFree } from './userName';

type Props = {
  /** The props of the text field. */
  field: Pick<ComponentProps<typeof FormField>, 'onChangeText' | 'innerRef'> & { value: string };
  isLocked: boolean;
};

/** The user name can only be set once. */
export function UserNameField({ field, isLocked }: Props) {
  const isFree = useIsFree(isLocked ? '' : field.value);
  return (
    <View style={styles.group}>
      <FormField
        showsLabel
        label="User name"
        placeholder="Username"
        {...field}
        disabled={isLocked}
        autoCapitalize="none"
        autoCorrect={false}
        style={isLocked && styles.locked}
      />
      {isFree !== undefined && (
        <Announced style={[styles.line, isFree ? styles.free : styles.taken]}>
          {isFree ? 'Username available' : 'Username not available'}
        </Announced>
      )}
      {!isLocked && (
        <Text style={[styles.line, styles.hint]}>
          a-z, 0-9 and _ allowed. Minimum 5 characters. Username can not be changed later.
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  group: { gap: 4 },
  locked: { backgroundColor: palette.blueBackground },
  line: { paddingHorizontal: 16, fontSize: 14, lineHeight: 20 },
  free: { color: '#2E7D32' },
  taken: { color: '#BF360C' },
  hint: { color: palette.grayLight },
});
