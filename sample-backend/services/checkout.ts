import { randomUUID } from 'node:crypto';

import { priceToPay, rupees } from '../../src/features/selling/prices';
import type { Member } from '../account/members';
import { refuse } from '../chat/store';
import { couponFor } from '../offerings/offers';
import { checkoutPage, htmlPage, type Page } from '../pages';
import type { State } from '../state';
import { daysFromNow } from './records';

/** The app sends no token to a card's page, so the sample link signs the member in. The creator books nothing. */
export const bookingPage = (code: string | undefined, { id, role }: Member) =>
  role === 'ADMIN' ? undefined : `/checkout/ishaan/service/${code}?authToken=${id}.booking`;

const serviceAt = ({ services }: State, { pathname }: URL) =>
  services.find(({ code }) => code === pathname.split('/').at(-1)) ?? refuse(404, 'There is no such service.');

/** What the creator sees at the address where members book. */
export const servicePreview: Page = ({ state, url }) => {
  const { name, price } = serviceAt(state, url);
  return htmlPage(name, `<p>${rupees(price)}</p><p>Members pay here and pick a time.</p>`);
};

/** Members book on the web, which is also the only place that takes a service's coupon. */
export const serviceCheckout = checkoutPage(({ state, member, url }) => {
  const { searchParams: query } = url;
  const service = serviceAt(state, url);
  const price = priceToPay(service.price, couponFor(state, service._id, query.get('code')));
  const booking = { serviceId: service._id, memberId: member().id, price, answers: [] };
  return {
    title: service.name,
    price: rupees(price),
    complete: () =>
      state.bookings.unshift({ ...booking, bookingId: randomUUID(), callTime: daysFromNow(1).toISOString() }),
  };
});
