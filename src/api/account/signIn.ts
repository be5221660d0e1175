import type { ChatChannelType } from '../records';
import { post } from '../row';

type ChatRef = { type: ChatChannelType; id: string };

type ChatProperty = {
  channelID: string;
  type: 'freechannels' | 'paidchannels' | 'freegroups' | 'paidgroups';
};

/** `p_n` is "+" and the full number; a resend takes it from the earlier reply. */
type SendOtp = { p_n: string; countryCode: string; is_resend_request?: true };

/** Without `pn` or `sec` no code was sent, whatever the status. */
type SendOtpReply = { pn?: string; sec?: string; message?: string };

type VerifyOtp = { pn: string; sec: string; otp: string; cc: string; reqType: 'login' };

export type EmailHash = { email: string; hash: string };

/** What every way of signing in answers. */
export type SignInReply = {
  authtoken?: string;
  userID: string;
  chatToken: string;
  userFn?: string;
  userLn?: string;
  userPic?: string;
  message?: string;
};

export const signIn = {
  pinChannel: post<ChatRef>('/api/account/pinchannel'),
  unpinChannel: post<ChatRef>('/api/account/unpinchannel'),
  addClevertapProperty: post<ChatProperty>('/api/account/addclevertapproperty'),
  removeClevertapProperty: post<ChatProperty>('/api/account/removeclevertapproperty'),
  sendOTP: post<SendOtp, SendOtpReply>('/api/account/sendotp'),
  sendEmailOTP: post<EmailHash, Partial<EmailHash>>('/api/authV1/send_email_otp'),
  sendOTPCollab: post<
    { phoneNumber: string; countryCode: string },
    SendOtpReply & { status?: boolean; data?: { phoneNumber: string } }
  >('/api/collaborator/sendotp'),
  verifyOTP: post<VerifyOtp, SignInReply>('/api/account/verifyotp', { signIn: true }),
  verifyEmailOTP: post<EmailHash & { otp: string }, SignInReply>('/api/authV1/verify_email_otp', { signIn: true }),
  verifyOTPCollabv2: post<{ phoneNumber: string; otp: string; nm: string }, { message?: string }>(
    '/api/collaborator/verifyotp',
  ),
  verifyUserPAN: post('/api/userverification/verifypan'),
  verifyUPIID: post('/api/userverification/verifyupi'),
  addUPIID: post('/api/userverification/addupi'),
  addBankDetails: post('/api/userverification/addbank'),
  addBankDetailsNew: post('/api/userverification/addbankdetailsnew'),
  createWithdrawalRequest: post('/api/userverification/createwithdrawalrequest'),
  createWithdrawalRequestNew: post('/api/userverification/createwithdrawalrequestnew'),
};
