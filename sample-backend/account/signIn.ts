import { randomUUID } from 'node:crypto';

import type { SignInReply } from '../../src/api/account/signIn';
import { type AccountAnswers, Refusal } from '../answer';
import { chatTokenOf } from '../chat/sockets';
import type { State } from '../state';
import { type Member, newMember } from './members';

export const CODE = '123456';

/** Contains the member's id, so tokens survive a restart of the backend. */
const tokenFor = ({ id }: Member) => `${id}.${randomUUID()}`;

function sendCode({ codes }: State, address: string) {
  const secret = randomUUID();
  codes.set(address, secret);
  return secret;
}

function checkCode({ codes }: State, address: string, secret: string, otp: string) {
  if (codes.get(address) !== secret || otp !== CODE) {
    throw new Refusal(400, { message: 'That code is not right. Please check it and try again.' });
  }
}

function enter({ members }: State, key: 'phone' | 'email', address: string): SignInReply {
  let member = members.find((known) => known[key] === address);
  if (!member) members.push((member = newMember({ [key]: address })));
  return {
    authtoken: tokenFor(member),
    userID: member.id,
    chatToken: chatTokenOf(member.id),
    userFn: member.firstName,
    userLn: member.lastName,
    userPic: member.picture,
  };
}

const sendMailCode = ({ email }: { email: string }, { state }: { state: State }) => ({
  email,
  hash: sendCode(state, email),
});

export const signInAnswers: AccountAnswers = {
  sendOTP: ({ p_n }, { state }) => ({ pn: p_n, sec: sendCode(state, p_n) }),

  verifyOTP({ pn, sec, otp }, { state }) {
    checkCode(state, pn, sec, otp);
    return enter(state, 'phone', pn);
  },

  /** Also answers `loginViaEmail`, which has the same path. */
  sendEmailOTP: sendMailCode,
  verifyEmail: sendMailCode,

  verifyEmailOTP({ email, hash, otp }, { state }) {
    checkCode(state, email, hash, otp);
    return enter(state, 'email', email);
  },

  verifyAndUpdateEmail({ email, hash, otp }, { state, member }) {
    checkCode(state, email, hash, otp);
    member().email = email;
    return {};
  },

  /** Every password is the same as the one-time code. */
  loginViaUserNameAndPassword({ user_name, password }, { state }) {
    const member = state.members.find(({ userName }) => userName && userName === user_name);
    if (!member || password !== CODE) throw new Refusal(400, { message: 'User name or password is not right.' });
    return enter(state, 'phone', member.phone);
  },
};
