import Ionicons from '@expo/vector-icons/Ionicons';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { IconButton } from '@/components/buttons/IconButton';
import { OtpInput, type OtpInputHandle } from '@/components/forms/OtpInput';
import { Text } from '@/components/text/Text';
import { palette } from '@/config/palette';
import { textStyles } from '@/config/textStyles';
import { CODE_LENGTH } from '@/lib/format/oneTimeCode';
import type { OtpChallenge } from '@/navigation/params/account';
import { goBack } from '@/navigation/rootNavigation';

import { usePhoneSignIn } from '../usePhoneSignIn';
import { BrandLogo } from './Head';
import type { TwoScreenLook } from './look';
import { LookButton } from './LookButton';
import { Page } from './Page';

const Notice = ({ text, color }: { text: string; color: string }) => (
  <View style={[styles.notice, { borderColor: color }]}>
    <View aria-hidden style={[styles.badge, { backgroundColor: color }]}>
      <Ionicons name="checkmark-sharp" size={20} color={palette.pureWhite} />
    </View>
    <Text style={[textStyles.note, { color }]}>{text}</Text>
  </View>
);

/** The second of two screens: a box for each digit of the code. */
export function BoxesScreen({ look, sent }: { look: TwoScreenLook; sent: OtpChallenge }) {
  const { ground, logo, back, notice, lines, align, boxes, clear, resendQuestion, resend, verify } = look.codeScreen;
  const { ink } = ground;
  const signIn = usePhoneSignIn({ sent });
  const field = useRef<OtpInputHandle>(null);

  function startOver() {
    signIn.clearCode();
    field.current?.focus();
  }

  return (
    <Page ground={ground} isBusy={signIn.isBusy}>
      {logo && <BrandLogo {...logo} />}
      <View style={styles.top}>
        <IconButton
          icon={back === 'arrow' ? 'arrow-back' : 'chevron-back'}
          label="Back"
          color={ink}
          onPress={goBack}
          style={back === 'square' ? [styles.square, { borderColor: boxes.border }] : styles.arrow}
        />
        {notice && <Notice text={notice} color={ink} />}
      </View>
      <View role="heading" style={[styles.lines, align === 'center' && styles.lowered]}>
        {lines.map((line) => (
          <Text key={line} style={[textStyles.title, { color: ink, textAlign: align }]}>
            {line}
          </Text>
        ))}
      </View>
      <OtpInput
        ref={field}
        length={CODE_LENGTH}
        large={{ ...boxes, ink }}
        autoComplete="sms-otp"
        value={signIn.code}
        onChange={signIn.changeCode}
      />
      {clear && <LookButton label={clear} ink={ink} onPress={startOver} style={styles.clear} />}
      <View style={styles.resend}>
        {resendQuestion && <Text style={[textStyles.body, { color: palette.grayLight }]}>{resendQuestion}</Text>}
        <LookButton label={resend} ink={ink} onPress={signIn.resend} />
      </View>
      {verify && <LookButton label={verify} fill={look.buttons.fill} ink={look.buttons.ink} onPress={signIn.verify} />}
    </Page>
  );
}

const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'center', gap: 20 },
  arrow: { marginLeft: -12 },
  square: { width: 48, height: 48, borderWidth: 1, borderRadius: 12 },
  notice: { flex: 1, justifyContent: 'center', padding: 12, paddingLeft: 28, borderWidth: 1, borderRadius: 12 },
  badge: {
    position: 'absolute',
    left: -16,
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
  },
  lines: { marginTop: 8 },
  lowered: { marginTop: 48, marginBottom: 16 },
  clear: { alignSelf: 'flex-end', marginVertical: -8 },
  resend: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center', columnGap: 8 },
});
