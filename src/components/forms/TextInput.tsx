import { BottomSheetTextInput } from '@gorhom/bottom-sheet';
import { type ComponentProps, type Ref, useContext } from 'react';
import { StyleSheet, type TextInput as PlainField } from 'react-native';
import { TextInput as Field } from 'react-native-paper';

import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';

import { SheetContext } from '../overlays/Sheet';
import { useWording } from '../text/wording';

type FieldProps = ComponentProps<typeof Field>;
type Props = Omit<FieldProps, 'ref'> & { innerRef?: Ref<PlainField> };

export function TextInput({ placeholder, innerRef, style, ...rest }: Props) {
  const wording = useWording();
  const inSheet = useContext(SheetContext);
  return (
    <Field
      ref={innerRef as FieldProps['ref']}
      placeholder={wording(placeholder)}
      textColor={StyleSheet.flatten([styles.field, style]).color as string}
      selectionColor="#E1BEE7"
      cursorColor={themeColors.primary_color}
      render={inSheet ? (field) => <BottomSheetTextInput {...(field as object)} /> : undefined}
      style={[styles.field, style]}
      {...rest}
    />
  );
}

const styles = StyleSheet.create({ field: { color: palette.black, textAlign: 'left' } });
