import { type Ref, useImperativeHandle, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';

import { useFocusWhenOpen } from '../overlays/useFocusWhenOpen';
import { Text } from '../text/Text';
import { PlainField } from './PlainField';

export type OtpInputHandle = { focus: () => void };

type Props = {
  ref?: Ref<OtpInputHandle>;
  length?: number;
  value: string;
  /** Called with digits only. */
  onChange: (code: string) => void;
  /** The code was rejected. */
  isWrong?: boolean;
  /** Boxes of 60 points in these colours. They shrink together where the screen is too narrow. */
  large?: { ink: string; fill: string; border: string };
  autoComplete?: 'one-time-code' | 'sms-otp';
};

/** A one-time code input with a box per digit. One hidden field covers the boxes, so that autofill works. */
export function OtpInput({ ref, ...props }: Props) {
  const { length = 4, value, onChange, isWrong = false, large, autoComplete = 'one-time-code' } = props;
  const field = useFocusWhenOpen();
  useImperativeHandle(ref, () => ({ focus: () => field.current?.focus() }), [field]);
  const [hasFocus, setHasFocus] = useState(false);
  const current = Math.min(value.length, length - 1);
  const colorOf = (index: number) => {
    if (isWrong) return '#B82E2A';
    return hasFocus && index === current ? (large?.ink ?? palette.black) : (large?.border ?? '#BBBBBB');
  };

  return (
    <View style={[styles.row, { maxWidth: length * (large ? 68 : 55) }]}>
      <View aria-hidden style={[styles.boxes, large && styles.largeBoxes]}>
        {Array.from({ length }, (_none, index) => (
          <View
            key={index}
            style={[
              styles.box,
              large ? styles.largeBox : styles.smallBox,
              { borderColor: colorOf(index), backgroundColor: large?.fill },
            ]}
          >
            <Text style={[styles.digit, large && [styles.largeDigit, { color: large.ink }], isWrong && styles.wrong]}>
              {value[index]}
            </Text>
          </View>
        ))}
      </View>
      <PlainField
        ref={field}
        accessibilityLabel="Code"
        inputMode="numeric"
        autoComplete={autoComplete}
        textContentType="oneTimeCode"
        caretHidden
        value={value}
        onChangeText={(text) => onChange(text.replace(/\D/g, '').slice(0, length))}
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
  field: { ...StyleSheet.absoluteFill, left: -100, opacity: 0.02, fontSize: 16, color: palette.black },
  boxes: { flexDirection: 'row', justifyContent: 'space-around' },
  largeBoxes: { gap: 8 },
  box: { borderRadius: 10, alignItems: 'center', justifyContent: 'center' },
  smallBox: { width: 45, height: 44, borderWidth: 1 },
  largeBox: { flex: 1, maxWidth: 60, aspectRatio: 1, borderWidth: 2 },
  digit: { ...fontStyles.CircularStdMedium, fontSize: 20 },
  largeDigit: { ...fontStyles.CircularStdBold, fontSize: 26 },
  wrong: { color: '#B82E2A' },
});
