import type { ComponentProps, Ref } from 'react';
import { StyleSheet, type TextInput as PlainField } from 'react-native';
import { TextInput as Field } from 'react-native-paper';

import { palette } from '@/config/palette';

import { useWording } from './wording';

type FieldProps = ComponentProps<typeof Field>;
type Props = Omit<FieldProps, 'ref'> & { innerRef?: Ref<PlainField> };

export function TextInput({ placeholder, innerRef, style, ...rest }: Props) {
  const wording = useWording();
  return (
    <Field
      ref={innerRef as FieldProps['ref']}
      placeholder={wording(placeholder)}
      style={[styles.field, style]}
      {...rest}
    />
  );
}

const styles = StyleSheet.create({ field: { color: palette.black, textAlign: 'left' } });
