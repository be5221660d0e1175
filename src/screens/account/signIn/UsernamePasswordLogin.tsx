import { usePreventRemove } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { Keyboard, StyleSheet, type TextInputInstance, View } from 'react-native';

import { accountApi, REQUEST_FAILED, resultOf } from '@/api';
import { Button } from '@/components/buttons/Button';
import { StepPage } from '@/components/forms/StepPage';
import { useRequest } from '@/components/query/useRequest';
import { endSignIn } from '@/state/auth/endSignIn';
import { showSnackbar } from '@/state/snackbar';

import { CommunityLogo } from './CommunityLogo';
import { Field } from './Field';

export default function UsernamePasswordLogin() {
  const [user_name, setUserName] = useState('');
  const [password, setPassword] = useState('');
  const passwordField = useRef<TextInputInstance>(null);
  const [isBusy, run] = useRequest(showSnackbar);
  usePreventRemove(isBusy, () => {});
  const isValid = user_name.length >= 3 && password.length >= 3;

  function login() {
    if (!isValid) return;
    Keyboard.dismiss();
    void run(async () => {
      const result = await resultOf(accountApi.loginViaUserNameAndPassword, { user_name, password });
      await endSignIn(result, { failure: REQUEST_FAILED });
    });
  }

  return (
    <StepPage title="Login">
      <CommunityLogo />
      <View style={styles.fields}>
        <Field
          placeholder="username"
          autoComplete="username"
          autoFocus
          submitBehavior="submit"
          value={user_name}
          onChangeText={setUserName}
          onSubmitEditing={() => passwordField.current?.focus()}
        />
        <Field
          innerRef={passwordField}
          placeholder="password"
          autoComplete="current-password"
          secureTextEntry
          value={password}
          onChangeText={setPassword}
          onSubmitEditing={login}
        />
      </View>
      <View style={styles.button}>
        <Button label="Login" onPress={login} busy={isBusy} disabled={!isValid} />
      </View>
    </StepPage>
  );
}

const styles = StyleSheet.create({
  fields: { gap: 12 },
  button: { alignSelf: 'center', width: 250, borderRadius: 26, overflow: 'hidden' },
});
