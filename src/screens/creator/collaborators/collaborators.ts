import { accountApi, asPromise } from '@/api';

export const COLLABORATORS = ['collaborators'];

export function detailsProblem(name: string, callingCode: string | undefined, number: string) {
  if (!name.trim()) return 'Please enter name';
  if (!callingCode) return 'Please select country code';
  return number.trim() ? undefined : 'Please enter phone number';
}

export function codeProblem(phoneNumber: string, code: string) {
  if (!phoneNumber.trim()) return 'Phone number not present';
  return code.length === 6 && code.trim() ? undefined : 'Please enter correct OTP';
}

/** Resolves to the number as the backend will verify it. */
export async function sendCode(phoneNumber: string, countryCode: string | null) {
  const reply = await asPromise(accountApi.sendOTPCollab, { phoneNumber, countryCode });
  if (reply.status !== true) throw reply;
  return reply.data?.phoneNumber ?? phoneNumber;
}
