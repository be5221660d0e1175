import type { ComponentProps, Ref } from 'react';
import { StyleSheet, type TextInputInstance } from 'react-native';
import { TextInput as Field } from 'react-native-paper';

import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';
import { isBrowser, isIoS } from '@/platform/os';

import { PaperTheme } from '../paper';
import { GROWTH } from '../sizes';
import { useWording } from '../text/wording';
import { PlainField } from './PlainField';

type FieldProps = ComponentProps<typeof Field>;
type Props = Omit<FieldProps, 'ref'> & { innerRef?: Ref<TextInputInstance> };

export function TextInput({ placeholder, innerRef, submitBehavior, style, ...rest }: Props) {
  const wording = useWording();
  return (
    <PaperTheme>
      <Field
        ref={innerRef as FieldProps['ref']}
        placeholder={wording(placeholder)}
        submitBehavior={submitBehavior}
        // Browsers ignore `submitBehavior` (react-native-web 0.21.4, #2737). Without this, a multiline field never submits.
        // A single line does without it, since the blur comes so late that it can hit a field that was focused again.
        blurOnSubmit={isBrowser && submitBehavior === 'submit' ? !!rest.multiline : undefined}
        textColor={StyleSheet.flatten([styles.field, style])?.color as string}
        // iPhones paint the cursor in this colour too, and the selection in a pale shade of it (react-native 0.88.2).
        selectionColor={isIoS ? themeColors.primary_color : '#E1BEE7'}
        cursorColor={themeColors.primary_color}
        // Only the label is limited to what fits on the border.
        maxFontSizeMultiplier={GROWTH.label}
        render={(field) => <PlainField {...(field as object)} maxFontSizeMultiplier={undefined} />}
        style={[styles.field, style]}
        {...rest}
      />
    </PaperTheme>
  );
}

const styles = StyleSheet.create({ field: { color: palette.black, textAlign: 'left' } });
