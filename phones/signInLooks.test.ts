import Constants from 'expo-constants';
import { Platform } from 'react-native';

import { signInLooks } from '@/config/signInLook';
import { logoutUser } from '@/state/auth/signOut';

import { members } from '../e2e/members';
import { mountApp, otp, until, untilShown, visible } from './screen';
import { untilOn } from './walk';

async function type(autoComplete: RegExp, text: string) {
  const find = () =>
    visible().find(
      ({ type, props }) => type === 'TextInput' && !props.readOnly && autoComplete.test(props.autoComplete),
    );
  await until(`the field ${autoComplete}`, find);
  find()!.props.onChangeText(text);
}

test('every look signs in on iOS; Android ignores the look', async () => {
  const isIos = Platform.OS === 'ios';
  for (const look of isIos ? signInLooks : ['brandTitle']) {
    Constants.expoConfig!.extra!.native.signInLook = look;
    mountApp();
    await untilShown(isIos ? 'Phone Number' : 'Enter number');
    await type(/tel/, `+91${members.reader}`);
    await type(/otp|one-time/, otp);
    await untilOn('Feed');
    await logoutUser();
    await untilOn('SignInInputNumber');
  }
});
