import { priceToPay, rupees } from '../../src/features/selling/prices';
import type { AccountAnswers, Call } from '../answer';
import { checkoutPage } from '../pages';
import { couponFor, verifyCoupon } from './offers';
import { asOwner } from './sales';
import { isIncluded, type KeptWebinar, webinarByCode, webinarById, webinarReply } from './webinarRecords';

const setStatus =
  (c_status: KeptWebinar['c_status']) =>
  ({ webinarID }: { webinarID: string }, call: Call) => {
    webinarById(asOwner(call), webinarID).c_status = c_status;
    return {};
  };

export const webinarAnswers: AccountAnswers = {
  getWebinarFromId: ({ webinarID }, { state, member }) => webinarReply(state, webinarById(state, webinarID), member()),
  getWebinarFromRefcode: ({ refCode }, { state, member }) =>
    webinarReply(state, webinarByCode(state, refCode), member()),
  verifyWebinaroffer: verifyCoupon,
  stopSellingWebinar: setStatus('Completed'),
  resumeSellingWebinar: setStatus('PublishedAndSelling'),
};

export const webinarCheckout = checkoutPage(({ state, member, url: { pathname, searchParams: query } }) => {
  const webinar = webinarByCode(state, pathname.split('/').at(-1)!);
  const coupon = couponFor(state, webinar._id, query.get('code'));
  return {
    title: webinar.title,
    price: rupees(isIncluded(state, webinar, member()) ? 0 : priceToPay(webinar.fees, coupon)),
    complete: () => webinar.buyers.push(member().id),
  };
});
