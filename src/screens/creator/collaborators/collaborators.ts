import { accountApi, asPromise } from '@/api';
import { firstProblem } from '@/components/forms/problems';
import { CODE_LENGTH } from '@/lib/format/oneTimeCode';
import { digitsOf, type PhoneNumber } from '@/lib/format/phoneNumber';

export const COLLABORATORS = ['collaborators'];

type Details = { name: string; phone: PhoneNumber };

export const detailsProblem = ({ name, phone }: Details) =>
  firstProblem<Details>(
    [!name.trim() && 'name', 'Please enter name'],
    [!phone.callingCode && 'phone', 'Please select country code'],
    [!phone.number.trim() && 'phone', 'Please enter phone number'],
  );

export const codeProblem = (phoneNumber: string, { code }: { code: string }) =>
  firstProblem(
    [!phoneNumber.trim() && 'code', 'Phone number not present'],
    [digitsOf(code).length !== CODE_LENGTH && 'code', 'Please enter correct OTP'],
  );

/** Resolves to the number as the backend will verify it. */
export async function sendCode(phoneNumber: string, countryCode: string | null) {
  const reply = await asPromise(accountApi.sendOTPCollab, { phoneNumber, countryCode });
  if (reply.status !== true) throw reply;
  return reply.data?.phoneNumber ?? phoneNumber;
}
