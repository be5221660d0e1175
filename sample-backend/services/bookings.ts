import type { FormAnswer } from '../../src/api/account/services';
import { cast } from '../account/cast';
import { CROWD } from '../account/crowd';
import { daysFromNow, type StoredService } from './records';

/** A booking is upcoming until its `callTime`. */
export type StoredBooking = {
  bookingId: string;
  serviceId: string;
  memberId: string;
  price: number;
  /** Empty until the member has chosen a new time for a cancelled call. */
  callTime: string;
  answers: FormAnswer[];
};

const buyers = [cast.kabir, cast.leela, cast.asha, cast.rohan, cast.meera, ...CROWD.map(({ id }) => id)];

/** By service code: for each of its questions, the answers that buyers take turns to give. */
const replies: Record<string, string[][]> = {
  review: [
    ['A flat in about six years.', "My daughter's college, from 2038.", 'No fixed goal. I want to stop guessing.'],
    ['Five equity funds, some gold and a PPF account.', 'Mostly bank shares and two fixed deposits.'],
  ],
  tax: [['80C in full and my rent.', 'Home loan interest and health insurance.', 'None, this is my first job.']],
  ask: [['Should I prepay my car loan or add to my index fund?']],
  retire: [['At 55, if the numbers allow it.', 'Sixty, with some consulting afterwards.']],
  'first-sip': [['About ₹5,000.', '₹2,000 now, more after my raise.']],
};

const files = ['Holdings statement.pdf', 'Capital gains.pdf'].map((fileName) => ({
  fileName,
  url: '/media/document.pdf',
}));

const calls = ['review', 'tax', 'retire', 'review', 'first-sip', 'tax', 'review'];

/** 25 upcoming bookings, of which the first has files and the third is a text query, and 3 previous ones. */
export const sampleBookings = (services: StoredService[]) =>
  Array.from({ length: 28 }, (_, index): StoredBooking => {
    const code = index === 2 ? 'ask' : calls[index % calls.length]!;
    const { _id, price, questions = [] } = services.find((service) => service.code === code)!;
    const time = daysFromNow(index < 25 ? 2 + Math.floor(index / 2) : (24 - index) * 3);
    time.setHours(16 + (index % 2) * 2, index % 3 ? 0 : 30, 0, 0);
    return {
      bookingId: `booking-${index + 1}`,
      serviceId: _id,
      memberId: buyers[(index % 25) % buyers.length]!,
      price,
      callTime: time.toISOString(),
      answers: questions.map((question, position) => {
        const texts = replies[code]![position]!;
        return { question, answer: texts[index % texts.length]!, docs: !index && position ? files : undefined };
      }),
    };
  });
