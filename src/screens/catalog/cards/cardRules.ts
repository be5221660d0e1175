import { type CourseCardItem, type OfferingCardItem, type PackageRecord, type PackageRef } from '@/api/records';
import { ENUMS } from '@/config/app';
import { rupees } from '@/features/selling/prices';
import { clamp } from '@/lib/clamp';
import { fetchCurrencyPrefix, numberLocalisation } from '@/lib/format/numbers';
import { formatTime } from '@/lib/format/time';
import { convertSecondsToHumanReadableFormat, withCount } from '@/lib/format/words';

export const packageRefOf = (record: PackageRecord): PackageRef => ({
  id: record._id ?? record.id ?? '',
  name: record.name,
  logo: record.assets?.logo,
  refCode: record.default_package_ref_code || record.c_url_identifier,
});

/** Where a card is listed. The host sets exactly one. */
export type CardContext = { fromOfferings?: boolean; fromPurchases?: boolean; fromProducts?: boolean };

/** Cards fill the width of their parent. */
export type CardProps<Item = OfferingCardItem> = CardContext & {
  item: Item;
  openPackageSheet?: (packages: PackageRef[]) => void;
};

export const linkOf = ({ url_prefix = '', slug = '' }: OfferingCardItem) => `https://${url_prefix}${slug}`;

export function priceOf({ plans, price }: OfferingCardItem) {
  const amount = plans?.[0]?.channelPrice ?? price;
  return amount === undefined ? '' : rupees(amount);
}

/** "4 Sep, Wed, 08:30 PM". */
export const startText = (time?: string) => formatTime(time, 'D MMM, ddd, hh:mm A');

export const durationText = ({ duration }: CourseCardItem) => convertSecondsToHumanReadableFormat(duration);

export const lessonsText = ({ lesson_count: count, has_module }: CourseCardItem) =>
  count ? withCount(count, has_module ? 'Module' : 'Lesson') : '';

export function instalmentNote(course: CourseCardItem, { fromOfferings, fromPurchases }: CardContext) {
  if (!course.is_installment_enabled) return '';
  if (fromOfferings) return '** Instalment option available';
  const isPaying = course.payment_mode === ENUMS.instalment && !course.installment_completed;
  return fromPurchases && isPaying ? '** Ongoing Instalments' : '';
}

/** Only an untouched course has 0, and only a finished one 100. */
export const wholePercent = (percent = 0) =>
  percent <= 0 || percent >= 100 ? clamp(percent, 0, 100) : clamp(Math.round(percent), 1, 99);

export function progressOf({ course_completion_status: status, course_completion_percent }: CourseCardItem) {
  if (status === 'completed') return { percent: 100, action: 'View course' };
  const percent = status === 'yet_to_start' ? 0 : wholePercent(course_completion_percent);
  return { percent, action: status === 'in_progress' ? 'Continue learning' : 'Start learning' };
}

/** The price row and the coupon label of the course list's card. */
export function saleOf({ price, list_price, default_currency, coupons }: CourseCardItem) {
  const sign = fetchCurrencyPrefix(default_currency);
  const coupon = coupons?.[0];
  const discount = coupon?.discount_percentage
    ? `${coupon.discount_percentage}%`
    : `${sign} ${coupon?.discounted_price}`;
  return {
    price: sign + numberLocalisation(price),
    listPrice: list_price ? sign + numberLocalisation(list_price) : '',
    saving: price && list_price && list_price > price ? `${Math.round((1 - price / list_price) * 100)}% Off` : '',
    coupon: coupon ? `Additional ${discount} OFF` : '',
  };
}

const RIBBONS = {
  expiring: { text: 'Subscription Expiring Soon', dark: '#BC7100', light: '#FFD6A5' },
  active: { text: 'Access unlocked', dark: '#3170DC', light: '#A5C4FF' },
  expired: { text: 'Subscription Expired', dark: '#B82E2A', light: '#FFA5A5' },
};

const dayText = (day?: string) => formatTime(day, 'MMM D, YYYY');

/** The ribbon and validity row of a package. Undefined unless the member holds it or did until recently. */
export function accessOf(access: Partial<PackageRecord>) {
  const { purchased_flag: isActive, is_subscription_about_to_expire: endsSoon } = access;
  if (!isActive && !(access.is_previously_purchased && access.is_subscription_expired_within_n_days)) return undefined;
  const ribbon = RIBBONS[endsSoon ? 'expiring' : isActive ? 'active' : 'expired'];
  const isForLife = access.period_type === 'one time';
  return {
    ribbon,
    purchasedOn: dayText(access.last_purchased_on),
    label: isForLife ? 'Valid for' : endsSoon || isActive ? 'Valid till' : 'Expired On',
    value: isForLife ? 'Lifetime' : dayText(access.expiry),
    color: ribbon === RIBBONS.active ? undefined : ribbon.dark,
  };
}
