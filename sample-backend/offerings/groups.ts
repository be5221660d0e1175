import { periodLabel, priceToPay, rupees } from '../../src/features/selling/prices';
import { DAY } from '../../src/lib/units';
import type { AccountAnswers, Call } from '../answer';
import { refuse } from '../chat/store';
import { checkoutPage } from '../pages';
import { daysOf, groupByCode, groupById, groupReply, type KeptGroup, purchaseOf } from './groupRecords';
import { couponFor, verifyCoupon } from './offers';
import { asOwner } from './sales';

const setStatus =
  (c_status: KeptGroup['c_status']) =>
  ({ channelID }: { channelID: string }, call: Call) => {
    groupById(asOwner(call), channelID).c_status = c_status;
    return {};
  };

export const groupAnswers: AccountAnswers = {
  fetchSingleAutomatedGroupDetail: ({ channelID }, { state, member }) =>
    groupReply(state, groupById(state, channelID), member()),
  fetchSingleAutomatedGroupDetailFromRefCode: ({ channelID }, { state, member }) =>
    groupReply(state, groupByCode(state, channelID), member()),
  verifyAutomationoffer: verifyCoupon,
  sendEmailToChannel({ channelID }, call) {
    groupById(asOwner(call), channelID);
    return {};
  },
  stopSellingAutomationGroup: setStatus('Completed'),
  startSellingAutomationGroup: setStatus('PublishedAndSelling'),
};

export const groupCheckout = checkoutPage(({ state, member, url: { pathname, searchParams: query } }) => {
  const group = groupByCode(state, pathname.split('/').at(-1)!);
  const plan = group.c_plan_array?.find(({ planID }) => planID === query.get('planID')) ?? refuse(404, 'No such plan');
  return {
    title: group.c_n ?? '',
    price: `${rupees(priceToPay(plan.channelPrice, couponFor(state, group._id, query.get('code'))))} ${periodLabel(plan)}`,
    complete() {
      // An extension adds its days to those that are left.
      const former = group.buyers[member().id]?.subscription;
      const left = former?.end_at ? Math.max(0, (Date.parse(former.end_at) - Date.now()) / DAY) : 0;
      const days = daysOf(plan);
      const { subscription } = purchaseOf(group, plan, days && days + left);
      group.buyers[member().id] = { plan, subscription: { ...former, ...subscription } };
    },
  };
});
