// The rows of the "Products" and "Purchases" tabs of builds that aren't white-label.
import type { MoreScreenData } from '@/api/account/dashboard';
import type { IconName } from '@/components/icons';
import { rupees } from '@/features/selling/prices';
import { formatDateTime } from '@/lib/format/time';
import { type Target, target } from '@/navigation/rootNavigation';

export type Tile = {
  id: string | undefined;
  title: string;
  line: { icon: IconName; text: string; color?: string };
  /** Groups have one; without a picture it shows the title's initial. */
  avatar?: { uri?: string };
  opens?: Target;
};

export type Shelf = { title: string; icon: IconName; tiles: Tile[]; viewAll?: Target };

type Entry<List extends keyof MoreScreenData> = NonNullable<MoreScreenData[List]> extends (infer T)[] ? T : never;

const WHATSAPP = { icon: 'logo-whatsapp', text: 'WhatsApp Group', color: '#128C7E' } as const;
const telegram = (text: string) => ({ icon: 'paper-plane', text, color: '#0088CC' }) as const;

const group = ({ _id, c_n = '', c_pic, c_type }: Entry<'fetchUserCreatedAutomationGroups'>): Tile => ({
  id: _id,
  title: c_n,
  line:
    c_type === 'whatsapp_group'
      ? WHATSAPP
      : telegram(c_type === 'telegram_group' ? 'Telegram Group' : 'Telegram Channel'),
  avatar: { uri: c_pic },
  opens: _id ? target('AutomationGroupSingleDetailedPage', { channelID: _id }) : undefined,
});

const locked = ({ _id, locked_message_price, created_at }: Entry<'fetchUserCreatedLockedMessages'>): Tile => ({
  id: _id,
  title: locked_message_price === undefined ? '' : rupees(locked_message_price),
  line: { icon: 'calendar-outline', text: formatDateTime(created_at) },
  opens: target('SingleLockedMessage', { messageID: _id }),
});

const webinar = ({ _id, id = _id, title = '', date }: Entry<'fetchUserCreatedWebinars'>): Tile => ({
  id,
  title,
  line: { icon: 'calendar-outline', text: formatDateTime(date) },
  opens: target('WebinarSingleDetailedPage', { id }),
});

const course = ({ _id, id = _id, title = '', lessons }: Entry<'fetchUserCreatedCourses'>): Tile => ({
  id,
  title,
  line: { icon: 'videocam-outline', text: `${lessons?.length ?? ''} Lesson` },
  opens: target('CoursePreview', { _id: id }),
});

const shelf = <T>(title: string, icon: IconName, all: T[] | undefined, tile: (entry: T) => Tile, viewAll?: Target) =>
  all?.length ? [{ title, icon, tiles: all.slice(0, 2).map(tile), viewAll } satisfies Shelf] : [];

export const createdShelves = (data: MoreScreenData): Shelf[] => [
  ...shelf(
    'Groups',
    'people',
    data.fetchUserCreatedAutomationGroups,
    group,
    target('GroupsFilters', { type: 'created' }),
  ),
  ...shelf(
    'Locked Messages',
    'lock-closed',
    data.fetchUserCreatedLockedMessages,
    locked,
    target('LockedMessagesOfferings'),
  ),
  ...shelf('Created Webinars', 'videocam', data.fetchUserCreatedWebinars, webinar, target('EventsScreen')),
  ...shelf('Courses', 'desktop', data.fetchUserCreatedCourses, course, target('CourseOfferings')),
];

export function boughtShelves(data: MoreScreenData, isIos: boolean): Shelf[] {
  const verb = isIos ? 'Joined' : 'Purchased';
  const { fetchUserJoinedAutomationGroups: groups, fetchUserPurchasedLockedMessages: messages } = data;
  return [
    ...shelf(`${verb} Groups`, 'people', groups, group, target('GroupsFilters', { type: 'purchase' })),
    ...shelf(`${verb} Locked Messages`, 'lock-closed-outline', messages, locked, target('LockedMessagesPurchases')),
    ...shelf(
      `${verb} Webinars`,
      'videocam-outline',
      data.fetchUserPurchasedWebinars,
      webinar,
      target('WebinarPurchases'),
    ),
    ...shelf(`${verb} Courses`, 'desktop-outline', data.fetchUserPurchasedCourses, course, target('CoursePurchases')),
  ];
}

const EARNINGS = [
  ['user_total_earnings', 'Lifetime Earnings', '#6200EA', 'trending-up'],
  ['subscription_earning', 'Subscription Earnings', '#01579B', 'people'],
  ['locked_message_earning', 'Locked Message Earnings', '#BF360C', 'lock-closed'],
  ['tip_earning', 'Gifts Earnings', '#33691E', 'gift'],
  ['webinar_earning', 'Total Webinar Earnings', '#3E2723', 'videocam'],
  ['course_earning', 'Total Courses Earnings', '#2962FF', 'school'],
] as const;

/** Empty without a total. */
export const earningsOf = ({ fetchEarnings: amounts }: MoreScreenData) =>
  EARNINGS.flatMap(([key, title, color, icon]) =>
    amounts?.user_total_earnings && amounts[key] ? [{ title, color, icon, amount: rupees(amounts[key]) }] : [],
  );
