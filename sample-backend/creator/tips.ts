import type { ReceivedTip } from '../../src/api/account/tips';
import { cast } from '../account/cast';
import type { AccountAnswers } from '../answer';
import { refuse } from '../chat/store';
import type { Face } from '../pictures';
import { daysAgo } from '../time';

/** `_id` is the payment order's id. */
export type KeptTip = ReceivedTip & { to: string; isPaid: boolean };

const GIFTS: [Face, number, string?][] = [
  ['leela', 2100, 'Closed my home loan four years early. Your prepayment sheet started it all.'],
  ['rohan', 501, 'For talking me out of that hot tip in March.'],
  ['asha', 251],
  ['kabir', 101, 'Chai on me!'],
  ['nisha', 100000, 'From all of us at the study circle, for the scholarship fund.'],
  ['omar', 51],
  ['sana', 1100, 'Filed my own taxes for the first time.'],
  ['farhan', 500],
  ['tara', 201, 'Happy birthday, Ishaan!'],
  ['vikram', 150],
  ['meera', 1001, 'Three years of morning calls without a day off.'],
  ['kabir', 251],
  ['asha', 750, 'My father finally has health cover. Thank you.'],
  ['leela', 5000],
  ['rohan', 99],
  ['sana', 300, 'The budget webinar was worth ten times its price.'],
  ['nisha', 111],
  ['farhan', 2500, 'First salary, first SIP, first thank-you.'],
  ['omar', 21],
  ['tara', 400],
];

/** Newest first. The second is anonymous, but still carries its sender's id. */
export const sampleTips = (): KeptTip[] =>
  GIFTS.map(([face, tip_amount, tip_message], index) => ({
    _id: `order-${index}`,
    to: cast.ishaan,
    u_id: cast[face],
    tip_amount,
    tip_message,
    is_tip_anonymous: index === 1,
    created_at: daysAgo(0.2 + index * 3.13),
    isPaid: true,
  }));

export const tipAnswers: AccountAnswers = {
  fetchUserReceivedTips: ({ currentLength }, { state, member }) =>
    state.tips.filter(({ to, isPaid }) => isPaid && to === member().id).slice(currentLength, currentLength + 10),

  startSendTipPayment({ amount, sendingTipTo: to, ...words }, { state: { tips }, member }) {
    const { id, email, phone, firstName } = member();
    const order_id = `order-${tips.length}`;
    tips.unshift({ ...words, _id: order_id, to, u_id: id, tip_amount: amount, created_at: daysAgo(0), isPaid: false });
    const payer = { e_m: email, p_n: phone, f_n: firstName };
    return { receipt_id: `receipt-${order_id}`, currency: 'INR', rzpKey: 'sample', order_id, ...payer };
  },

  verifySendTipPayment({ razorpay_order_id }, { state }) {
    const tip = state.tips.find(({ _id }) => _id === razorpay_order_id) ?? refuse(404, 'There is no such order.');
    tip.isPaid = true;
    return {};
  },
};
