/*
 * Serves the checkout page on which a member books a service or picks a new time for a cancelled
 * call. The last part of the path selects the service, a coupon may lower its price, and the
 * member's earlier bookings decide which of two forms comes back. Nothing is stored until the
 * form's `complete` runs, which takes the next free time and changes the shared state.
 */
import { randomUUID } from 'node:crypto';

import dayjs, { type Dayjs } from 'dayjs';

import { priceToPay, rupees } from '../../src/features/selling/prices';
import type { Member } from '../account/members';
import { refuse } from '../chat/store';
import { couponFor } from '../offerings/offers';
import { checkoutPage } from '../pages';
import type { State } from '../state';
import type { StoredBooking } from './bookings';
import { daysFromNow, type StoredService } from './records';

/** The app sends no token to a card's page, so the sample link signs the member in. The creator books nothing. */
export const bookingPage = (code: string | undefined, { id, role }: Member) =>
  role === 'ADMIN' ? undefined : `/checkout/ishaan/service/${code}?authToken=${id}.booking`;

/**
 * The date is formatted for India, but in the time zone of the machine that runs the backend.
 */
const timeOf = ({ callTime }: StoredBooking) =>
  new Date(callTime).toLocaleString('en-IN', { dateStyle: 'full', timeStyle: 'short' });

/** The next free time within the service's hours. Without a duration, the day by which a question is answered. */
function nextTime({ provider, bookings }: State, { schedule_id, duration, responseTime }: StoredService) {
  // A text query has no duration: with a `responseTime` of '3' its time is three days from now,
  // whatever the schedule.
  if (!duration) return daysFromNow(Number(responseTime)).toISOString();
  // An unknown schedule leaves no days, so no time is open and the search ends in the refusal.
  const { days = [] } = provider.schedules.find(({ _id }) => _id === schedule_id) ?? {};
  // Hours are four-digit strings, so comparing them as text follows the clock. The end is
  // exclusive, and an end of '0000' counts as '2400', the midnight that closes the day.
  const isOpen = (time: Dayjs) =>
    days
      .filter(({ day, checked }) => checked && day === time.format('dddd'))
      .flatMap(({ timings }) => timings)
      .some(({ from, to }) => from <= time.format('HHmm') && time.format('HHmm') < (Number(to) ? to : '2400'));
  const isTaken = (time: Dayjs) => bookings.some(({ callTime }) => Math.abs(time.diff(callTime, 'minutes')) < duration);

  // Starts at midnight tomorrow and moves in steps of 15 minutes for 60 days, so a call is never
  // booked for today.
  const tomorrow = dayjs().startOf('day').add(1, 'day');
  for (let time = tomorrow; time.diff(tomorrow, 'days') < 60; time = time.add(15, 'minutes')) {
    // Both the first and the last minute must be open. With hours of 1600-1900, a 30-minute call
    // fits at 18:30, as 18:59 is open, but not at 18:45, which would last until 19:14.
    if (isOpen(time) && isOpen(time.add(duration - 1, 'minutes')) && !isTaken(time)) return time.toISOString();
  }
  return refuse(400, 'There is no free time.');
}

/** Members book on the web, which is also the only place that takes a service's coupon. */
export const serviceCheckout = checkoutPage(({ state, member, url: { pathname, searchParams: query } }) => {
  const service =
    state.services.find(({ code }) => code === pathname.split('/').at(-1)) ?? refuse(404, 'There is no such service.');
  const price = priceToPay(service.price, couponFor(state, service._id, query.get('code')));
  const ids = { serviceId: service._id, memberId: member().id };
  const booked = state.bookings.filter(
    ({ serviceId, memberId }) => serviceId === ids.serviceId && memberId === ids.memberId,
  );
  // An empty `callTime` marks a cancelled call. It comes before a new purchase: the member pays
  // nothing, and the existing booking gets a time without a new record or a change to the
  // service's totals.
  const cancelled = booked.find(({ callTime }) => !callTime);
  if (cancelled) {
    return {
      title: `${service.name}: a new time`,
      price: rupees(0),
      complete: () => (cancelled.callTime = nextTime(state, service)),
    };
  }
  // Times are stored as ISO strings in UTC, so sorting them as text puts the earliest upcoming one
  // first.
  const next = booked
    .filter(({ callTime }) => Date.parse(callTime) > Date.now())
    .sort((a, b) => a.callTime.localeCompare(b.callTime))[0];
  return {
    title: service.name,
    price: rupees(price),
    bought: next && `${service.duration ? 'Your call is on' : 'You get the answer by'} ${timeOf(next)}.`,
    questions: service.questions,
    // Pairs each answer with its question by position and stores an empty answer where none came.
    // The new booking goes to the front of the list, and earnings grow by the price after the
    // coupon.
    complete(texts) {
      const answers = (service.questions ?? []).map((question, index) => ({ question, answer: texts[index] ?? '' }));
      const booking = { ...ids, price, answers };
      state.bookings.unshift({ ...booking, bookingId: randomUUID(), callTime: nextTime(state, service) });
      service.slots_booked = (service.slots_booked ?? 0) + 1;
      service.earnings = (service.earnings ?? 0) + price;
    },
  };
});
