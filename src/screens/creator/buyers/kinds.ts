import { accountApi, type ApiResult, asPromise, errorMessage, resultOf } from '@/api';
import type { MemberPurchase, MemberQuery, MemberSubscriptions, OfferingQuery } from '@/api/account/buyers';

import {
  buyerLines,
  buyerSummary,
  contactLines,
  type Line,
  subscriberSummary,
  subscriptionLines,
  type Summary,
} from './summary';

const USE_SEARCH = 'To know more about an individual user please use the search function in this page.';
const BY_PHONE =
  'please search by their phone number along with country code. Eg. for Indian users search +918xxxxxxxx9';

/** An empty response is a failure, not an offering without buyers. */
function requireBody<T>(body: T) {
  if (!body || typeof body !== 'object') throw new Error('The response is empty');
  return body;
}

type Dashboard = {
  title: string;
  read: (offering: OfferingQuery) => Promise<Summary>;
  heading: string;
  note: string;
  emptyText: string;
  searchRoute: keyof typeof searches;
  /** Passed to the search. Without it the dashboard's own params are passed on. */
  channelType?: string;
};

const subscribers: Dashboard = {
  title: 'Member Dashboard',
  read: (offering) =>
    asPromise(accountApi.fetchMemberManagementDetails, offering).then(requireBody).then(subscriberSummary),
  heading: 'List of active subscriptions',
  note: `Below list is only till 25 subscriptions. ${USE_SEARCH}`,
  emptyText: 'No subscription records found!',
  searchRoute: 'SingleSubscriptionSearch',
};

const buyers = (endpoint: typeof accountApi.fetchMemberManagementCourseDetails, bought: string) => ({
  read: ({ channelID }: OfferingQuery) => asPromise(endpoint, { channelID }).then(requireBody).then(buyerSummary),
  heading: 'List of purchasing users',
  note: `Below list is only till latest 25 users who purchased the ${bought}. ${USE_SEARCH}`,
  emptyText: 'No purchase record found!',
});

export type DashboardRoute =
  `${'Channel' | 'Course' | 'LockedMessage' | 'Webinar'}Dashboard` | 'ChannelDashboardScreen';

export const dashboards: Record<DashboardRoute, Dashboard> = {
  ChannelDashboard: subscribers,
  ChannelDashboardScreen: subscribers,
  CourseDashboard: {
    ...buyers(accountApi.fetchMemberManagementCourseDetails, 'offering'),
    title: 'Course Dashboard',
    searchRoute: 'SingleCourseSearch',
    channelType: 'ZoveCourse',
  },
  LockedMessageDashboard: {
    ...buyers(accountApi.fetchMemberManagementLockedMessageDetails, 'locked message'),
    title: 'Locked Message Dashboard',
    searchRoute: 'SingleLockedMessageSearch',
    channelType: 'ZoveLockedMessage',
  },
  WebinarDashboard: {
    ...buyers(accountApi.fetchMemberManagementWebinarDetails, 'webinar ticket'),
    title: 'Webinar Dashboard',
    searchRoute: 'SingleWebinarSearch',
    channelType: 'ZoveWebinar',
  },
};

type Found = { user: Line[]; subscriptions?: Summary['rows'] };

type Search = {
  title: string;
  hint: string;
  find: (query: MemberQuery) => Promise<{ found?: Found; problem?: string }>;
};

/** Only a 404 means "not found": after any other failure the member may well have paid. */
function outcome<T>(result: ApiResult<T>, read: (body: T) => Found | undefined, notFound: string) {
  if (result.status !== 200) return { problem: errorMessage(result, result.status === 404 ? notFound : undefined) };
  const found = result.data ? read(result.data) : undefined;
  return found ? { found } : { problem: notFound };
}

const readPurchase = (body: MemberPurchase) => (body.phone ? { user: buyerLines(body, body.start_at) } : undefined);

function readSubscriptions(body: MemberSubscriptions) {
  if (!Array.isArray(body.data)) return undefined;
  const subscriptions = body.data.map((one) => ({ id: one.id, lines: subscriptionLines(one) }));
  return { user: contactLines(body), subscriptions };
}

const subscriptionSearch: Search = {
  title: 'Search Subscriptions',
  hint: `To find subscription detail of a user ${BY_PHONE}`,
  async find(query) {
    const result = await resultOf(accountApi.fetchSingleMemberSubsciptionDetails, query);
    return outcome(result, readSubscriptions, 'No subscription found with this number.');
  },
};

const purchaseSearch = (endpoint: typeof accountApi.fetchSingleMemberCourseDetails): Search => ({
  title: 'Search User',
  hint: `To find detail of a user ${BY_PHONE}`,
  find: async (query) => outcome(await resultOf(endpoint, query), readPurchase, 'No purchase found with this number.'),
});

export const searches = {
  SingleSubscriptionSearch: subscriptionSearch,
  SingleCourseSearch: purchaseSearch(accountApi.fetchSingleMemberCourseDetails),
  SingleLockedMessageSearch: purchaseSearch(accountApi.fetchSingleMemberLockedMessageDetails),
  SingleWebinarSearch: purchaseSearch(accountApi.fetchSingleMemberWebinarDetails),
};
