import { Contact, ContactField, getPermissionsAsync, requestPermissionsAsync } from 'expo-contacts';
import { Alert } from 'react-native';

import { isIoS } from './os';
import type { PhoneBookContact } from './types';

const USE =
  'This app would like to view your contacts. It sends their names and phone numbers to its server, to find those ' +
  'who already have an account.';

/** Google Play requires this dialog before Android's own, which doesn't say what the contacts are for. */
const isUseAccepted = () =>
  new Promise<boolean>((resolve) =>
    Alert.alert('Contacts', USE, [
      { text: 'Not now', onPress: () => resolve(false) },
      { text: 'Accept', onPress: () => resolve(true) },
    ]),
  );

/** Always true on iOS, which prompts when the contacts are read. */
export async function hasAndroidPermission() {
  if (isIoS) return true;
  const { granted, canAskAgain } = await getPermissionsAsync();
  if (granted || !canAskAgain || !(await isUseAccepted())) return granted;
  return (await requestPermissionsAsync()).granted;
}

export async function readPhoneBook(): Promise<PhoneBookContact[]> {
  if (isIoS && !(await requestPermissionsAsync()).granted) return [];
  const { FULL_NAME, GIVEN_NAME, FAMILY_NAME, PHONES } = ContactField;
  return Contact.getAllDetails([FULL_NAME, GIVEN_NAME, FAMILY_NAME, PHONES]);
}
