import type { PhoneBookContact } from './types';

export const hasAndroidPermission = async () => true;

/** Browsers have no address book. */
export const readPhoneBook = async (): Promise<PhoneBookContact[]> => [];
