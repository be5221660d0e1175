import { Pressable, StyleSheet, View } from 'react-native';

import { Button } from '@/components/buttons/Button';
import { Intro, StepPage } from '@/components/forms/StepPage';
import type { IconName } from '@/components/icons';
import { NoContent } from '@/components/query/NoContent';
import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { goBack } from '@/navigation/rootNavigation';

import { Field } from './Field';
import type { CodeEntry } from './useCodeEntry';

type Props = {
  icon: IconName;
  title: string;
  text: string;
  /** The phone number or email address that the code was sent to. */
  address: string;
  resendLabel: string;
  entry: CodeEntry;
};

const TITLE = 'Enter OTP';

export function CodeScreen({ entry, ...shown }: Props) {
  const { challenge, code, secondsLeft, isBusy, changeCode, resend, verify } = entry;

  if (!challenge) {
    return (
      <StepPage title={TITLE}>
        <NoContent subText="No code has been sent yet." />
        <Button label="Back" onPress={goBack} quiet />
      </StepPage>
    );
  }

  return (
    <StepPage title={TITLE} isLoading={isBusy} onNext={verify}>
      <Intro icon={shown.icon} title={shown.title}>
        {shown.text}
        <Text style={styles.address}>{shown.address}</Text>
      </Intro>
      <View style={styles.form}>
        <Field
          placeholder="Enter OTP"
          inputMode="numeric"
          autoComplete="one-time-code"
          autoFocus
          selectTextOnFocus
          value={code}
          onChangeText={changeCode}
          onSubmitEditing={verify}
        />
        <Pressable
          accessibilityRole="button"
          accessibilityState={{ disabled: secondsLeft > 0 }}
          disabled={secondsLeft > 0}
          onPress={resend}
          style={({ pressed }) => [styles.resend, pressed && styles.pressed]}
        >
          {secondsLeft > 0 ? (
            <Text style={styles.waiting}>{`RESEND IN ${secondsLeft}`}</Text>
          ) : (
            <Text>{shown.resendLabel}</Text>
          )}
        </Pressable>
      </View>
    </StepPage>
  );
}

const styles = StyleSheet.create({
  address: { ...fontStyles.CircularStdMedium, color: palette.textBlack },
  form: { gap: 4 },
  resend: { minHeight: 44, alignSelf: 'flex-start', justifyContent: 'center', paddingRight: 16 },
  waiting: { color: palette.hint, fontVariant: ['tabular-nums'] },
  pressed: { opacity: 0.6 },
});
