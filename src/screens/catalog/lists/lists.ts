// The differences between the full-screen lists, by route.
import type { CourseCardItem } from '@/api/records';
import type { NoContentProps } from '@/components/query/NoContent';
import type { CatalogRoutes, ListParams } from '@/navigation/params/catalog';

import { NO_RESULTS, NO_WEBINARS, noProducts, noPurchases, NOTHING } from '../emptyTexts';
import type { BoughtKind, Item, Kind, OfferedKind } from '../kinds';
import type { CardFlags } from '../OfferingCard';
import {
  allBoughtCourses,
  bought,
  createdEvents,
  type EventStatus,
  found,
  NO_TERMS,
  offered,
  ownEvents,
  pricedCourses,
  type Side,
  type Source,
  type Terms,
} from '../sources';

export type ListRoute = Exclude<keyof CatalogRoutes, 'MasterSubscription'>;

type Tab = {
  label?: string;
  source: Source;
  empty: NoContentProps;
  flags?: CardFlags;
  /** Tabs that share a source each show a part of it, and their count. */
  part?: { shows: (item: Item) => boolean; counts: (item: Item) => boolean };
  /** Loads with the screen instead of when it is selected. */
  preloads?: boolean;
};

type List = {
  kind: Kind;
  /** Defaults to the community's name for the kind. */
  title?: string;
  flags: CardFlags;
  /** With a single tab there is no tab row. */
  tabs: [Tab, ...Tab[]];
  firstTab?: number;
  tabLook?: 'switch';
  search?: {
    source: (terms: Terms) => Source;
    side: Side;
    placeholder?: string;
    /** The filter button offers the member's packages, or those that came with the first page. */
    filter?: 'own' | 'listed';
    endsWithScreen?: boolean;
  };
};

type Settings = ListParams & {
  mergesEvents?: boolean;
  hasMasterPackage?: boolean;
  hidesPastEvents?: boolean;
  /** Undefined without a role. */
  isAdmin?: boolean;
};

const purchases = (kind: BoughtKind): List => ({
  kind,
  flags: { fromPurchases: true },
  tabs: [{ source: bought(kind), empty: NOTHING.bought }],
  search: { source: found('bought', kind), side: 'bought', filter: kind === 'packages' ? undefined : 'own' },
});

const offeringsFrom = (kind: Kind, source: Source): List => ({
  kind,
  flags: { fromOfferings: true },
  tabs: [{ source, empty: NOTHING.offered }],
  search: { source: found('offered', kind), side: 'offered' },
});

const offerings = (kind: OfferedKind) => offeringsFrom(kind, offered(kind));

const statusOf = (item: Item) => (item as CourseCardItem).course_completion_status;

const COURSE_STATES = [
  ['yet_to_start', 'Yet to start', 'No courses for you to start new'],
  ['in_progress', 'In Progress', 'There are no in progress learning at the moment'],
  ['completed', 'Completed', "You haven't completed any courses yet"],
] as const;

export const COURSE_TABS: List['tabs'] = [
  {
    label: 'All',
    source: allBoughtCourses,
    empty: noPurchases('No results found'),
    part: { shows: () => true, counts: (item) => COURSE_STATES.some(([status]) => status === statusOf(item)) },
  },
  ...COURSE_STATES.map(([status, label, emptyText]) => {
    const matches = (item: Item) => statusOf(item) === status;
    return {
      label,
      source: allBoughtCourses,
      empty: noPurchases(emptyText),
      part: { shows: matches, counts: matches },
    };
  }),
];

function webinars(side: Side, { mergesEvents, hasMasterPackage }: Settings): List {
  const list = side === 'bought' ? purchases('events') : offerings('events');
  const empty = (side === 'bought' ? noPurchases : noProducts)(mergesEvents ? 'No events' : 'No Events');
  const mine: Tab = {
    label: 'My events',
    source: mergesEvents ? bought('events') : list.tabs[0].source,
    empty,
    flags: { isPurchased: true },
    preloads: true,
  };
  const tab = (status: EventStatus, label: string): Tab => ({
    label,
    source: offered('events', 15, { status }),
    empty,
    flags: { isPastEvent: status === 'past' },
  });
  return {
    ...list,
    tabs: mergesEvents ? [tab('upcoming', 'Upcoming'), mine, tab('past', 'Past Events')] : [mine],
    firstTab: mergesEvents && hasMasterPackage ? 1 : 0,
    tabLook: 'switch',
  };
}

function boughtEvents({ isAdmin, hidesPastEvents }: Settings): List {
  const tab = (status: EventStatus, label: string): Tab => ({
    label,
    source: ownEvents(status, isAdmin),
    empty: noProducts('No events'),
    flags: { isPastEvent: status === 'past' },
  });
  return {
    kind: 'events',
    flags: { fromPurchases: true, isPurchased: true },
    tabs: [tab('upcoming', 'Upcoming Events'), ...(hidesPastEvents ? [] : [tab('past', 'Past Events')])],
    tabLook: 'switch',
  };
}

function ownersEvents({ mergesEvents }: Settings): List {
  const tab = (status: EventStatus, label: string, emptyText: string): Tab => ({
    label,
    source: createdEvents(status),
    empty: mergesEvents ? noProducts('No Events', emptyText) : NO_WEBINARS,
  });
  return {
    kind: 'events',
    flags: { fromProducts: true },
    tabs: [
      tab('upcoming', 'Upcoming events', "You haven't created any event in your community"),
      ...(mergesEvents ? [tab('past', 'Past events', "You don't have any completed events yet")] : []),
    ],
  };
}

export const LISTS: Record<ListRoute, (settings: Settings) => List> = {
  WhatsappAndTelegramPurchases: () => purchases('automation'),
  ChatsPurchases: () => purchases('chats'),
  LockedMessagesPurchases: () => purchases('locked'),
  OneVOnePurchases: () => purchases('services'),
  PackagesPurchases: () => purchases('packages'),

  WhatsappAndTelegramOfferings: ({ title, filterName }) => ({
    ...offeringsFrom('automation', offered('automation', 20, { filter: filterName })),
    title,
  }),
  ChatsOfferings: () => offerings('chats'),
  CourseOfferings: () => offerings('courses'),
  ExternalOfferingsFull: ({ title }) => ({ ...offerings('external'), title }),
  LockedMessagesOfferings: () => offerings('locked'),
  OneVOneOfferings: () => offerings('services'),
  PackagesOfferings: () => offerings('packages'),
  RedeemedFreeProducts: ({ title }) => ({ ...offeringsFrom('free', bought('free')), title }),

  CoursePurchases: ({ selectedTab = 1 }) => ({
    ...purchases('courses'),
    flags: { fromPurchases: true, fromCoursePurchase: true },
    tabs: COURSE_TABS,
    firstTab: selectedTab - 1,
  }),
  EventsPurchases: boughtEvents,
  WebinarPurchases: (settings) => webinars('bought', settings),
  WebinarOfferings: (settings) => webinars('offered', settings),
  EventsScreen: ownersEvents,

  CoursesList: () => ({
    kind: 'courses',
    title: 'Courses',
    flags: { fromPurchases: true, isPriced: true },
    tabs: [{ source: pricedCourses(NO_TERMS), empty: NO_RESULTS }],
    search: {
      source: pricedCourses,
      side: 'offered',
      placeholder: 'Search Courses',
      filter: 'listed',
      endsWithScreen: true,
    },
  }),
};
