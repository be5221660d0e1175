import { randomUUID } from 'node:crypto';

import { priceToPay, rupees } from '../../src/features/selling/prices';
import type { Member } from '../account/members';
import { refuse } from '../chat/store';
import { couponFor } from '../offerings/offers';
import { checkoutPage } from '../pages';
import type { StoredBooking } from './bookings';
import { daysFromNow } from './records';

/** The app sends no token to a card's page, so the sample link signs the member in. The creator books nothing. */
export const bookingPage = (code: string | undefined, { id, role }: Member) =>
  role === 'ADMIN' ? undefined : `/checkout/ishaan/service/${code}?authToken=${id}.booking`;

const timeOf = ({ callTime }: StoredBooking) =>
  new Date(callTime).toLocaleString('en-IN', { dateStyle: 'full', timeStyle: 'short' });

/** Members book on the web, which is also the only place that takes a service's coupon. */
export const serviceCheckout = checkoutPage(({ state, member, url: { pathname, searchParams: query } }) => {
  const service =
    state.services.find(({ code }) => code === pathname.split('/').at(-1)) ?? refuse(404, 'There is no such service.');
  const price = priceToPay(service.price, couponFor(state, service._id, query.get('code')));
  const booking = { serviceId: service._id, memberId: member().id, price, answers: [] };
  const next = state.bookings
    .filter(({ serviceId, memberId }) => serviceId === booking.serviceId && memberId === booking.memberId)
    .filter(({ callTime }) => Date.parse(callTime) > Date.now())
    .sort((a, b) => a.callTime.localeCompare(b.callTime))[0];
  return {
    title: service.name,
    price: rupees(price),
    bought: next && `${service.duration ? 'Your call is on' : 'You get the answer by'} ${timeOf(next)}.`,
    complete: () =>
      state.bookings.unshift({ ...booking, bookingId: randomUUID(), callTime: daysFromNow(1).toISOString() }),
  };
});
