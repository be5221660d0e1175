import type { Period, ProviderSettings, ProviderSettingsRequest } from '@/api/account/services';
import { textOf } from '@/lib/format/typedNumbers';

import { countOptions } from '../kinds';

const valuesByUnit = new Map([
  ['minutes', ['5', '15', '30', '45'].map((value) => ({ value, label: value }))],
  ['hours', countOptions(12)],
  ['days', countOptions(30)],
  ['weeks', countOptions(52)],
  ['months', countOptions(12)],
]);

export const valueOptions = (unit: string) => valuesByUnit.get(unit) ?? [];

/** Another unit starts at its first value. */
export const withUnit = (period: Period, unit: string): Period =>
  unit === period.period_type ? period : { period_type: unit, value: valueOptions(unit)[0]?.value ?? '' };

const periodOf = ({ period_type = '', value }: Partial<Period<string | number>>): Period => ({
  period_type,
  value: textOf(value),
});

/** The form has the shape of the request. */
export const settingsForm = (settings: ProviderSettings = {}): ProviderSettingsRequest => ({
  bookingPeriod: periodOf(settings.booking_period ?? { period_type: 'days', value: 90 }),
  noticePeriod: periodOf(settings.notice_period ?? { period_type: 'hours', value: 3 }),
  timezone: settings.timezone || 'Asia/Calcutta',
  unavailablePeriod: settings.unavailable_period ?? [],
});

export const isComplete = ({ bookingPeriod, noticePeriod }: ProviderSettingsRequest) =>
  [bookingPeriod, noticePeriod].every(({ period_type, value }) => period_type && value);
