import Ionicons from '@expo/vector-icons/Ionicons';
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { getLocales } from 'expo-localization';
import { type ReactNode, type Ref, useEffect, useRef } from 'react';
import { StyleSheet, TextInput, type TextInputInstance, type TextInputProps, View } from 'react-native';

import { faded } from '@/components/buttons/disabled';
import { Text } from '@/components/text/Text';
import { useWording } from '@/components/text/wording';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { callingCodeOf, sendsByItself } from '@/lib/format/phoneNumber';

import { CountryButton } from '../CountryButton';
import type { PhoneSignIn } from '../usePhoneSignIn';
import type { Bar, Glyph, Look, OneScreenLook } from './look';

export const firstCallingCodeOf = ({ country }: Look) =>
  callingCodeOf(country === 'device' ? getLocales()[0]?.regionCode : country);

const inkOf = ({ frame }: Bar, { ground }: Look) => (frame === 'white' ? palette.black : ground.ink);

const GlyphView = (glyph: Glyph) =>
  glyph.family === 'Ionicons' ? (
    <Ionicons aria-hidden name={glyph.name} size={glyph.size} color={glyph.color} />
  ) : (
    <MaterialCommunityIcons aria-hidden name={glyph.name} size={glyph.size} color={glyph.color} />
  );

type FrameProps = { bar: Bar; ink: string; isLocked?: boolean; children: ReactNode };

const Frame = ({ bar, ink, isLocked, children }: FrameProps) => (
  <View collapsable={false} style={[styles.bar, styles[bar.frame], { borderColor: `${ink}80` }, isLocked && faded]}>
    {bar.glyph && <GlyphView {...bar.glyph} />}
    {children}
  </View>
);

type InputProps = TextInputProps & { ref?: Ref<TextInputInstance>; label: string; ink: string };

function Input({ label, ink, ...rest }: InputProps) {
  const wording = useWording();
  return (
    <TextInput
      accessibilityLabel={wording(label)}
      placeholder={wording(label)}
      placeholderTextColor={`${ink}B3`}
      selectionColor={ink}
      inputMode="decimal"
      style={[styles.input, { color: ink }]}
      {...rest}
    />
  );
}

export function NumberBar({ look, signIn }: { look: Look; signIn: PhoneSignIn }) {
  const bar = look.number;
  const ink = inkOf(bar, look);
  const field = {
    label: bar.placeholder,
    ink,
    autoComplete: 'tel-national',
    textContentType: 'telephoneNumber',
    autoFocus: true,
    value: signIn.number,
    onChangeText: signIn.changeNumber,
    onSubmitEditing: signIn.send,
  } as const;

  if (bar.frame === 'box') {
    return (
      <View style={[styles.box, { borderColor: ink }]}>
        <CountryButton signIn={signIn} color={ink} style={[styles.country, { borderColor: ink }]}>
          <Text style={[textStyles.note, styles.countryLabel, { color: ink }]}>Country/Region</Text>
        </CountryButton>
        <Text style={[textStyles.note, styles.numberLabel, { color: ink }]}>{bar.placeholder}</Text>
        <View style={[styles.bar, styles.inset]}>
          <Input {...field} placeholder={undefined} />
        </View>
      </View>
    );
  }
  return (
    <Frame bar={bar} ink={ink}>
      <CountryButton signIn={signIn} color={ink} />
      {bar.hasDivider && <View style={[styles.divider, { backgroundColor: ink }]} />}
      <Input {...field} />
      {bar.hasCheckMark && (sendsByItself(signIn) || signIn.isSentToNumber) && (
        <Ionicons aria-hidden name="checkmark-circle" size={22} color={palette.offerGreen} />
      )}
    </Frame>
  );
}

/** Unlocks with the first code sent, and takes the focus with each. */
export function CodeBar({ look, signIn }: { look: OneScreenLook; signIn: PhoneSignIn }) {
  const { challenge, code } = signIn;
  const field = useRef<TextInputInstance>(null);
  const ink = inkOf(look.code, look);
  useEffect(() => {
    if (challenge) field.current?.focus();
  }, [challenge]);

  return (
    <Frame bar={look.code} ink={ink} isLocked={!challenge}>
      <Input
        ref={field}
        label={look.code.placeholder}
        ink={ink}
        readOnly={!challenge}
        aria-disabled={!challenge}
        textContentType="oneTimeCode"
        autoComplete="sms-otp"
        value={code}
        onChangeText={signIn.changeCode}
        onSubmitEditing={signIn.verify}
      />
    </Frame>
  );
}

const styles = StyleSheet.create({
  bar: { minHeight: 52, flexDirection: 'row', alignItems: 'center', gap: 8 },
  underline: { borderBottomWidth: 1 },
  outline: { paddingHorizontal: 12, borderWidth: 1, borderRadius: 12 },
  white: { paddingHorizontal: 12, borderRadius: 12, backgroundColor: palette.pureWhite },
  box: { borderWidth: 1, borderRadius: 12 },
  input: { flex: 1, minWidth: 0, minHeight: 48, padding: 0, fontSize: 16, outlineWidth: 0, outlineStyle: 'solid' },
  divider: { width: 1, height: 24 },
  country: { minHeight: 56, paddingHorizontal: 16, borderBottomWidth: 1 },
  countryLabel: { flex: 1 },
  numberLabel: { marginTop: 12, marginHorizontal: 16 },
  inset: { paddingHorizontal: 16 },
});
