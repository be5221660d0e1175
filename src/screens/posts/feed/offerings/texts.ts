import type { FeedOfferingItem } from '@/api/community/feed';
import { getCurrencyPrefix, numberLocalisation } from '@/lib/format/numbers';

/** Returns an empty string if there is no price. */
function priceText(lead: string, price: unknown, rest = '') {
  const amount = numberLocalisation(price);
  return amount && `${lead} ${getCurrencyPrefix()}${amount}${rest}`;
}

export const onlyAt = ({ price }: FeedOfferingItem) => priceText('Only at', price);

const periods = new Map([
  ['monthly', 'Month'],
  ['yearly', 'Year'],
  ['quarterly', 'Quarter'],
  ['quaterly', 'Quarter'],
  ['semi annual', 'Semi Annual'],
  ['one time', 'One Time'],
]);

export function startsAt({ min_plans: plan }: FeedOfferingItem) {
  const period =
    periods.get(plan?.channelPeriod?.toLowerCase() ?? '') ?? (plan?.channelDays && `${plan.channelDays} days`);
  return priceText("Start's @", plan?.channelPrice, period ? ` / ${period}` : '');
}

/** Splits the title into two lines, with half of the words in each. */
export function courseTitle(title = '') {
  const words = title.split(' ');
  const half = Math.floor(words.length / 2);
  return [words.slice(0, half), words.slice(half)].map((part) => part.join(' ').trim());
}

/** Splits the title into two short lines and drops the remaining words. */
export function webinarTitle(title = '') {
  const words = title.split(' ');
  return [10, 16].map((length) => {
    let line = '';
    while (words.length && line.length < length) line += `${words.shift()} `;
    return line.trim();
  });
}

export function watchText({ available_on_desktop, available_on_mobile }: FeedOfferingItem) {
  if (!available_on_desktop) return 'Watch on mobile';
  return available_on_mobile ? 'Watch on both mobile or web' : 'Watch on web';
}
