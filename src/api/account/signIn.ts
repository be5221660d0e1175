import { post, read } from '../row';

/** `p_n` is "+" and the full number; a resend takes it from the previous response. */
type SendOtp = { p_n: string; countryCode: string; is_resend_request?: true };

/** Without `pn` or `sec` no code was sent, whatever the status. */
type SendOtpReply = { pn?: string; sec?: string; message?: string };

type VerifyOtp = { pn: string; sec: string; otp: string; cc: string; reqType: 'login' };

export type EmailHash = { email: string; hash: string };

/** The response of every sign-in method. */
export type SignInReply = {
  authtoken?: string;
  userID: string;
  chatToken: string;
  userFn?: string;
  userLn?: string;
  userPic?: string;
  message?: string;
};

export const signInRows = {
  addUserFromTruecaller: post('/api/account/adduserfromtruecaller', { changes: [], signIn: true }),
  loginViaUserNameAndPassword: post<{ user_name: string; password: string }, SignInReply>('/api/user/login', {
    changes: [],
    via: 'multipartApiClient',
    signIn: true,
  }),
  loginViaEmail: post<{ email: string }, EmailHash>('/api/authV1/send_email_otp', {
    changes: [],
    via: 'multipartApiClient',
    signIn: true,
  }),
  sendOTP: post<SendOtp, SendOtpReply>('/api/account/sendotp', { changes: [] }),
  sendEmailOTP: post<EmailHash, Partial<EmailHash>>('/api/authV1/send_email_otp', { changes: [] }),
  verifyOTP: post<VerifyOtp, SignInReply>('/api/account/verifyotp', { changes: [], signIn: true }),
  verifyEmailOTP: post<EmailHash & { otp: string }, SignInReply>('/api/authV1/verify_email_otp', {
    changes: [],
    signIn: true,
  }),
};

/** Wrapped by the hand-written functions in `byHand.ts`. */
export const signInRowsByHand = {
  verifyEmail: read<{ email: string; space_id?: string }, EmailHash>('/api/authV1/send_email_otp_auth'),
  verifyAndUpdateEmail: post<EmailHash & { otp: string; space_id?: string }>('/api/authV1/verify_and_update_email', {
    changes: ['people'],
  }),
};
