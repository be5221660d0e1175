import type { State } from '../../sample-backend/state';
import type { CatalogHomeTabs, CatalogRoutes, CatalogTabs } from '../../src/navigation/params/catalog';
import type { Visits } from './visit';

const reader = (shows: string) => ({ as: 'reader', shows }) as const;

const paidChat = ({ chat }: State) =>
  [...chat.chats.values()].find(({ data }) => data.type.endsWith('Paid'))!.data.name!;

export const catalogVisits = {
  ChatsOfferings: { as: 'reader', shows: paidChat },
  WhatsappAndTelegramOfferings: reader('Swing traders'),
  CourseOfferings: reader('Options from the ground up'),
  WebinarOfferings: [reader('The budget and your money'), { ...reader('Past Events'), state: 'mergedEvents' }],
  OneVOneOfferings: reader('A second look at your portfolio'),
  LockedMessagesOfferings: reader('Pay to View'),
  PackagesOfferings: reader('Everything for a year'),
  ExternalOfferingsFull: reader('The Patient Investor'),

  ChatsPurchases: { as: 'paying', shows: paidChat },
  WhatsappAndTelegramPurchases: reader('Results season, live'),
  CoursePurchases: reader('Options from the ground up'),
  WebinarPurchases: reader('Index funds from scratch'),
  EventsPurchases: reader('Money and chai'),
  OneVOnePurchases: reader('Pay to Consult'),
  LockedMessagesPurchases: reader('Pay to View'),
  PackagesPurchases: reader('Access unlocked'),

  CoursesList: reader('Options from the ground up'),
  EventsScreen: { state: 'mergedEvents', shows: 'The budget and your money' },
  RedeemedFreeProducts: reader('The starter kit'),

  MasterSubscription: { as: 'paying', shows: 'Extend Subscription' },
} satisfies Visits<CatalogRoutes>;

export const catalogTabVisits = {
  Products: { shows: 'Everything for a year' },
  Offerings: [
    { ...reader('Everything for a year'), state: 'everyTab' },
    { ...reader('The first home club'), state: 'academyTab' },
  ],
  Purchases: { ...reader("Trader's desk"), state: 'everyTab' },
  Premium: [reader('Everything for a year'), { ...reader('Options from the ground up'), state: 'academyTab' }],
  Courses: { ...reader('Purchased Courses'), state: 'everyTab' },
} satisfies Visits<CatalogTabs>;

export const catalogHomeTabVisits = {
  ZovePay: { shows: '₹12,34,567.5' },
  Locked: reader('Options from the ground up'),
} satisfies Visits<CatalogHomeTabs>;
