import { accountApi, asPromise } from '@/api';

/** Sends a code to a phone. Rejects if the response lacks the secret needed to verify it. */
export async function sendPhoneCode(body: { p_n: string; countryCode: string; is_resend_request?: true }) {
  const { pn, sec, ...rest } = await asPromise(accountApi.sendOTP, body);
  if (!pn || !sec) throw rest;
  return { pn, sec };
}

/** Sends a code by email. Pass `firstHash` to resend. */
export async function sendEmailCode(address: string, firstHash?: string) {
  const { email, hash, ...rest } = await (firstHash
    ? asPromise(accountApi.sendEmailOTP, { email: address, hash: firstHash })
    : asPromise(accountApi.loginViaEmail, { email: address }));
  if (!email || !hash) throw rest;
  return { email, hash };
}
