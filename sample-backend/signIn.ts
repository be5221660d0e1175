/*
 * Signs members in by phone number in two steps. `sendOTP` stores a new secret for the number and
 * returns it, and `verifyOTP` wants that secret back with the code before it returns a token and
 * the member's details.
 */
import { randomUUID } from 'node:crypto';

import { type AccountAnswers, Refusal } from './answer';
import type { Member } from './state';

export const CODE = '123456';

/** Names its member, so that a restarted backend still knows who calls. */
export const tokenFor = ({ id }: Member) => `${id}.${randomUUID()}`;

export const signInAnswers: AccountAnswers = {
  sendOTP({ p_n }, { state }) {
    const sec = randomUUID();
    // There is one secret per number, so asking again makes the earlier one invalid.
    state.codes.set(p_n, sec);
    return { pn: p_n, sec };
  },

  verifyOTP({ pn, sec, otp }, { state }) {
    if (state.codes.get(pn) !== sec || otp !== CODE) {
      throw new Refusal(400, { message: 'That code is not right. Please check it and try again.' });
    }
    // A number that no member has creates a new one with the role 'USER' and empty names, so
    // signing up needs no request of its own.
    let member = state.members.find(({ phone }) => phone === pn);
    if (!member) {
      member = { id: randomUUID(), phone: pn, email: '', firstName: '', lastName: '', picture: '', role: 'USER' };
      state.members.push(member);
    }
    return {
      authtoken: tokenFor(member),
      userID: member.id,
      chatToken: `chat-${member.id}`,
      userFn: member.firstName,
      userLn: member.lastName,
      userPic: member.picture,
    };
  },
};
