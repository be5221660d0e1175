import { periodLabel, priceToPay, rupees } from '../../src/features/selling/prices';
import { refuse } from '../chat/store';
import { checkoutPage } from '../pages';
import { chatByCode, recordOf } from './chatRecords';
import { subscribe } from './chatSubscriptions';
import { couponFor } from './offers';

const trial = checkoutPage(({ state: { chat }, url }) => ({
  title: 'Free trial',
  price: rupees(5),
  complete: () => (chat.paidUsers = chat.paidUsers.filter((id) => id !== url.searchParams.get('otherUserId'))),
}));

const subscription = checkoutPage(({ state, member, url: { pathname, searchParams: query } }) => {
  const buyer = member();
  const chat = chatByCode(state, pathname.split('/').at(-1)!);
  const { c_n, c_plan_array } = recordOf(state, chat, buyer);
  const plan = c_plan_array?.find(({ planID }) => planID === query.get('planID')) ?? refuse(404, 'No such plan');
  return {
    title: c_n,
    price: `${rupees(priceToPay(plan.channelPrice, couponFor(state, chat.data.id, query.get('code'))))} ${periodLabel(plan)}`,
    complete: () => subscribe(state, chat, buyer.id, plan),
  };
});

export const chatCheckouts = {
  '/checkout/chat': trial,
  '/checkout/jcp/:code': subscription,
  '/checkout/jgp/:code': subscription,
};
