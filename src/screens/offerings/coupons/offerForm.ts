import type { OfferEntry, OfferRequest } from '@/api/account/coupons';
import { firstProblem } from '@/components/forms/problems';
import { parseTime } from '@/lib/format/time';
import { readAmount, readDecimal } from '@/lib/format/typedNumbers';

import { PERIODS } from '../periods';

/** `start` and `end` are milliseconds: from now, and from the start. */
export type OfferForm = {
  code: string;
  type: 'percentage' | 'value';
  discount: string;
  view: OfferEntry['view'];
  start: number;
  end: number;
};

const NEVER = 0;

/** What differs between a locked message's editor and that of all other offerings. */
export const editors = {
  lockedMessage: {
    hasViewPicker: true,
    noDiscount: 'Please select discount value',
    endHint: 'End time is calculated from start time',
  },
  subscription: {
    hasViewPicker: false,
    noDiscount: 'Please add discount value',
    endHint: 'End time is calculated from start time.',
  },
};

export type Editor = (typeof editors)[keyof typeof editors];

export const DISCOUNT_TYPES = [
  { value: 'percentage', label: 'Discount in percentage %' },
  { value: 'value', label: 'Flat Discount Off' },
] as const;

export const VIEWS = [
  { value: 'Public', label: 'Public' },
  { value: 'Private', label: 'Private' },
] as const;

const DELAYS = ['1 hour', '12 hours', '1 day', '3 days', '1 week'];

export const START_TIMES = [
  { label: 'Now', value: 0 },
  ...PERIODS.filter(({ label }) => DELAYS.includes(label)).map(({ label, value }) => ({ label: `In ${label}`, value })),
];

const END_TIMES = [{ label: 'Never', value: NEVER }, ...PERIODS];

/** Counted from the start, as the request counts it. The backend can leave out the length of an offer that ends. */
const lengthOf = ({ start, end, end_time_ms }: OfferEntry) =>
  end_time_ms || parseTime(end)?.diff(parseTime(start)) || NEVER;

export const formOf = (offer?: OfferEntry): OfferForm => ({
  code: '',
  type: 'percentage',
  discount: '',
  view: offer ? offer.view : 'Public',
  start: 0,
  end: offer ? lengthOf(offer) : NEVER,
});

/** A stored end that isn't one of the usual periods stays available as "Unchanged". */
export function endTimesOf(offer?: OfferEntry) {
  const { end } = formOf(offer);
  return END_TIMES.some(({ value }) => value === end) ? END_TIMES : [{ label: 'Unchanged', value: end }, ...END_TIMES];
}

/** A percentage can have any decimals, and its sign. */
const amountOf = ({ type, discount }: OfferForm) =>
  type === 'value' ? readAmount(discount) : readDecimal(discount.replace(/%\s*$/, ''));

/** The first problem of a new offer. `price` is the offering's. */
export function problemOf(form: OfferForm, price: string | number | undefined, editor: Editor) {
  const { code, type, discount } = form;
  const amount = amountOf(form);
  const isFlat = type === 'value';
  const isInRange = isFlat ? amount >= 1 && amount < readAmount(price) : amount > 0 && amount <= 99;
  return firstProblem<OfferForm>(
    [/[^a-zA-Z0-9]/.test(code) && 'code', 'Coupon code can only contain a-z, 0-9!'],
    [!code && 'code', 'Please add coupon code'],
    [code.length < 3 && 'code', 'Coupon code can not be less than 3 characters'],
    [code.length > 15 && 'code', 'Coupon code can not be more than 15 characters'],
    [!discount && 'discount', editor.noDiscount],
    [
      !isInRange && 'discount',
      isFlat
        ? 'Discount value should be between ₹ 1 and offering price'
        : 'Discount percentage should be between 0% and 99%',
    ],
  );
}

export const changeOf = ({ view, end }: OfferForm) => ({ view, endDate: end === NEVER ? null : end });

export function requestOf(form: OfferForm): OfferRequest {
  const amount = amountOf(form);
  const { view, endDate } = changeOf(form);
  return {
    codeName: form.code,
    startDate: form.start,
    endDate,
    ...(form.type === 'value'
      ? { discountByPrice: amount, discountValue: null }
      : { discountByPrice: null, discountValue: amount }),
    view,
  };
}
