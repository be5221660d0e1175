import type { PhoneBookContact } from './types';

export const hasAndroidPermission = async () => true;

/** A browser has none. */
export const readPhoneBook = async (): Promise<PhoneBookContact[]> => [];
