// The creator's dashboard. A day's numbers follow from its date, so every range agrees with every other.
import dayjs, { type Dayjs } from 'dayjs';

import type { DashboardFilter, DashboardTabConfig, GraphItem } from '../../src/api/account/dashboard';
import type { AccountAnswers, CommunityAnswers } from '../answer';
import { asOwner } from '../offerings/sales';
import type { State } from '../state';
import { daysAgo } from '../time';

const dayText = (day: Dayjs) => day.format('YYYY-MM-DD');

const filter = (displayName: string, from: number, to: number, isDefault = false) => ({
  displayName,
  from: dayText(dayjs().add(from, 'day')),
  to: dayText(dayjs().add(to, 'day')),
  isDefault,
});

const tabs = (): DashboardTabConfig[] => [
  {
    key: 'earnings',
    displayName: 'Earnings',
    viewType: 'textView',
    uri: '/earnings',
    defaultFilters: {
      today: filter('Today', 0, 0),
      last7days: filter('Last 7 days', -6, 0, true),
      last28days: filter('Last 28 days', -27, 0),
      last12weeks: filter('Last 12 weeks', -83, 0),
      custom: { displayName: 'Custom' },
    },
  },
  {
    key: 'bookings',
    displayName: 'Bookings',
    viewType: 'textView',
    uri: '/bookings',
    defaultFilters: {
      next7days: filter('Next 7 days', 0, 6, true),
      next28days: filter('Next 28 days', 0, 27),
      custom: { displayName: 'Custom', minDate: true },
    },
  },
  { key: 'transactions', displayName: 'Transactions', viewType: 'LIST', uri: '/transactions', defaultFilters: {} },
];

/** A whole number from 0 to `most`, always the same for a day and a salt. */
const countOn = (day: Dayjs, salt: number, most: number) =>
  Math.floor(Math.abs(Math.sin(Number(day.format('YYMMDD')) * salt) * 1e4) % (most + 1));

const subscriptions = (day: Dayjs) => (2 + countOn(day, 3, 9)) * 499;
const tickets = (day: Dayjs) => countOn(day, 7, 12);
const calls = (day: Dayjs) => countOn(day, 11, 5);

type Metric = { title: string; on: (day: Dayjs) => number; dataType?: string; info?: string; isNew?: boolean };

/** What members have paid since the backend started comes on top of the sample's own numbers. */
const metricsOf = ({ sales }: State): Partial<Record<string, Metric[]>> => ({
  earnings: [
    {
      title: 'Total earnings',
      dataType: 'currency',
      info: 'Everything that members paid in these days, before fees and taxes.',
      on: (day) =>
        subscriptions(day) +
        tickets(day) * 299 +
        countOn(day, 5, 2) * 2499 +
        sales.filter(({ at }) => day.isSame(at, 'day')).reduce((sum, { amount }) => sum + amount, 0),
    },
    {
      title: 'Subscriptions',
      dataType: 'currency',
      info: 'New subscriptions and renewals of your paid channels and groups.',
      on: subscriptions,
    },
    { title: 'Webinar tickets sold', on: tickets },
  ],
  bookings: [
    { title: 'Calls booked', info: 'One-to-one calls, by the day on which they take place.', on: calls },
    { title: 'Value of bookings', dataType: 'currency', isNew: true, on: (day) => calls(day) * 1500 },
  ],
});

function card({ title, on, dataType, info, isNew }: Metric, { from, to, filterKey }: DashboardFilter): GraphItem {
  const first = dayjs(from).startOf('day');
  const days = dayjs(to ?? from).diff(first, 'day') + 1;
  const daysPerBar = filterKey === 'last12weeks' ? 7 : 1;
  const sum = (start: Dayjs, length: number) =>
    Array.from({ length }, (_, index) => on(start.add(index, 'day'))).reduce((a, b) => a + b, 0);

  const series = Array.from({ length: days / daysPerBar }, (_, index) => {
    const start = first.add(index * daysPerBar, 'day');
    return {
      dateFrom: dayText(start),
      dateTo: dayText(start.add(daysPerBar - 1, 'day')),
      value: sum(start, daysPerBar),
    };
  });
  const total = sum(first, days);
  const before = isNew ? 0 : sum(first.subtract(days, 'day'), days);
  const delta = { pctChange: before && ((total - before) / before) * 100, absoluteValue: total - before };
  return {
    dataType,
    header: { title, tooltip: { isEnabled: !!info, description: info } },
    filters: { items: [{ key: 'default' }] },
    data: { default: { title: total.toLocaleString('en-IN'), total, delta, series } },
    subHeader: { default: { deltaTitle: days === 1 ? 'vs. the day before' : `vs. previous ${days} days` } },
  };
}

export const dashboardAnswers: AccountAnswers = {
  getDashboardConfig: (_body, call) =>
    asOwner(call).dashboard.isEnabled ? { isEnabled: true, tabs: { items: tabs() } } : { isEnabled: false },

  getDashboardTabsData(range, call) {
    const metrics = metricsOf(asOwner(call))[call.path.replace('/cd/api/', '')] ?? [];
    return { items: metrics.map((metric) => card(metric, range)) };
  },
};

export const insightAnswers: CommunityAnswers = {
  fetchCommunityInsights(_body, call) {
    const { members } = asOwner(call);
    const joinedIn = (days: number) =>
      members.filter(({ profile }) => (profile.joined_community_at ?? '') > daysAgo(days)).length;
    return {
      data: {
        UserJoinedTillNow: members.length,
        UserJoinedCount: joinedIn(1),
        UserJoinedLast7DaysCount: joinedIn(7),
        DAUCount: 120,
        PreviousDayDAUCount: 100,
        MAUCount: 198,
        PreviousMonthMAUCount: 220,
      },
    };
  },
};
