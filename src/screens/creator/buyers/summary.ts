import type {
  DashboardMemberRow,
  MemberManagementDetails,
  MemberSubscription,
  PurchaserManagementDetails,
} from '@/api/account/buyers';
import type { IconName } from '@/components/icons';
import { numberLocalisation } from '@/lib/format/numbers';

export type Line = { icon?: IconName; text: string };

export type Summary = {
  isEmpty: boolean;
  counters: { label: string; value: string }[];
  /** Undefined hides the list section; an empty list still shows its heading. */
  rows?: { id: string; lines: Line[] }[];
};

const LIFETIME = 'Lifetime access';

/** A count may arrive as a string. A missing one isn't zero. */
const isZero = (count: unknown) => parseFloat(String(count)) === 0;

const counter = (label: string, count?: number) => ({ label, value: numberLocalisation(Math.abs(count ?? NaN)) });

const line = (icon: IconName | undefined, text: string | undefined): Line[] => (text ? [{ icon, text }] : []);

const dateLine = (text?: string) => line('calendar-outline', text);

type Contact = Partial<Pick<DashboardMemberRow, 'user_name' | 'phone' | 'email'>>;

export const contactLines = ({ user_name, phone, email }: Contact) => [
  ...line('person-circle-outline', user_name),
  ...line('call-outline', phone),
  ...line('mail-outline', email),
];

export const buyerLines = (contact: Contact, date?: string) => [
  ...contactLines(contact),
  ...dateLine(date && `${date} (Purchased Date)`),
];

function subscriberLines(row: DashboardMemberRow) {
  const end = row.subscription_end_date;
  return [...contactLines(row), ...dateLine(end ? `${end} (Ending Date)` : LIFETIME)];
}

export function subscriberSummary(details: Partial<MemberManagementDetails>): Summary {
  const active = details.fetchActiveSubscriptions;
  const lifetime = details.fetchActiveSubscriptionsLifeTimeAccess ?? [];
  const rows = active || lifetime.length ? [...(active ?? []), ...lifetime] : undefined;
  return {
    isEmpty: isZero(details.fetchActiveSubscriptionsCount) && isZero(details.fetchExpiredSubscriptionsCount),
    counters: [
      counter('Total active subscriptions', details.fetchActiveSubscriptionsCount),
      counter('Subscriptions expiring in next 7 days', details.fetchActiveSubscriptionsExpiringNext7Days),
      counter('Total expired subscriptions', details.fetchExpiredSubscriptionsCount),
      counter('Subscriptions expired in last 7 days', details.fetchExpiredSubscriptionsExpiredLast7Days),
    ],
    rows: rows?.map((row) => ({ id: row._id, lines: subscriberLines(row) })),
  };
}

export const buyerSummary = (details: Partial<PurchaserManagementDetails>): Summary => ({
  isEmpty: isZero(details.fetchTotalSubscriptions),
  counters: [counter('Total purchasing users', details.fetchTotalSubscriptions)],
  rows: details.fetchLatestSoldWebinars?.map((row) => ({
    id: row._id,
    lines: buyerLines(row, row.subscription_start_date),
  })),
});

export function subscriptionLines({ status, plan_period_type, end_at }: MemberSubscription) {
  const isActive = status?.toLowerCase() === 'active';
  const isOneTime = plan_period_type?.toLowerCase() === 'one time';
  const ending = end_at && `${isActive ? 'Expiring' : 'Expired'} on ${end_at}`;
  const lifetime = isActive ? LIFETIME : undefined;
  return [...line(undefined, status && `Subscription is ${status}`), ...dateLine(isOneTime ? lifetime : ending)];
}
