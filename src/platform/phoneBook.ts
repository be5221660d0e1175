import { Contact, ContactField, requestPermissionsAsync } from 'expo-contacts';
import { PermissionsAndroid } from 'react-native';

import { isIoS } from './os';
import type { PhoneBookContact } from './types';

/** Always true on iOS, which prompts when the contacts are read. */
export async function hasAndroidPermission() {
  if (isIoS) return true;
  const permission = 'android.permission.READ_CONTACTS';
  if (await PermissionsAndroid.check(permission)) return true;
  const why = { title: 'Contacts', message: 'This app would like to view your contacts.', buttonPositive: 'Accept' };
  return (await PermissionsAndroid.request(permission, why)) === 'granted';
}

export async function readPhoneBook(): Promise<PhoneBookContact[]> {
  if (isIoS && !(await requestPermissionsAsync()).granted) return [];
  const { FULL_NAME, GIVEN_NAME, FAMILY_NAME, PHONES } = ContactField;
  return Contact.getAllDetails([FULL_NAME, GIVEN_NAME, FAMILY_NAME, PHONES]);
}
