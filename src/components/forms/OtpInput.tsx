import { BottomSheetTextInput } from '@gorhom/bottom-sheet';
import { type ElementType, useContext, useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';

import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';

import { SheetContext } from '../overlays/Sheet';
import { Text } from '../text/Text';
import { useFocusWhenOpen } from '../overlays/useFocusWhenOpen';

type Props = {
  length?: number;
  value: string;
  /** Called with digits only. */
  onChange: (code: string) => void;
  /** The code was rejected. */
  isWrong?: boolean;
};

/** A one-time code input with a box per digit. One hidden field covers the boxes, so that autofill works. */
export function OtpInput({ length = 4, value, onChange, isWrong = false }: Props) {
  const Field: ElementType = useContext(SheetContext) ? BottomSheetTextInput : TextInput;
  const field = useFocusWhenOpen();
  const [hasFocus, setHasFocus] = useState(false);
  const current = Math.min(value.length, length - 1);
  const colorOf = (index: number) => {
    if (isWrong) return '#B82E2A';
    return hasFocus && index === current ? palette.black : '#BBBBBB';
  };

  return (
    <View style={[styles.row, { maxWidth: length * 55 }]}>
      <View aria-hidden style={styles.boxes}>
        {Array.from({ length }, (_none, index) => (
          <View key={index} style={[styles.box, { borderColor: colorOf(index) }]}>
            <Text style={[styles.digit, isWrong && styles.wrong]}>{value[index]}</Text>
          </View>
        ))}
      </View>
      <Field
        ref={field}
        accessibilityLabel="Code"
        inputMode="numeric"
        autoComplete="one-time-code"
        textContentType="oneTimeCode"
        contextMenuHidden
        caretHidden
        value={value}
        onChangeText={(text: string) => onChange(text.replace(/\D/g, '').slice(0, length))}
        onFocus={() => setHasFocus(true)}
        onBlur={() => setHasFocus(false)}
        style={styles.field}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { width: '100%', alignSelf: 'center', overflow: 'hidden' },
  // The text is shifted out of view, so a press always puts the cursor after the last digit. The opacity isn't 0
  // because VoiceOver skips fully transparent views.
  field: { ...StyleSheet.absoluteFill, left: -100, opacity: 0.02, fontSize: 16 },
  boxes: { flexDirection: 'row', justifyContent: 'space-around' },
  box: { width: 45, height: 44, borderWidth: 1, borderRadius: 10, alignItems: 'center', justifyContent: 'center' },
  digit: { ...fontStyles.CircularStdMedium, fontSize: 20 },
  wrong: { color: '#B82E2A' },
});
