// Where a list's rows come from.
import { communityApi as api } from '@/api';
import type { OfferingSearchRequest } from '@/api/community/catalog';
import type { PackageRecord } from '@/api/records';
import { sentCount } from '@/api/replies';
import type { CommunityPage, Page } from '@/api/row';
import { queryKeys } from '@/state/queryKeys';

import { type BoughtKind, type Kind, KINDS, type OfferedKind, type Rows } from './kinds';

export type Source = {
  /** The query key. Its prefix decides which changes refetch the list. */
  key: readonly unknown[];
  limit: number;
  read: (page: CommunityPage) => Promise<Rows & { packages?: PackageRecord[] }>;
};

export type Side = 'bought' | 'offered';

/** The trimmed search text and the id of the package filter. Either may be empty. */
export type Terms = { query: string; packageId: string };

export type EventStatus = 'upcoming' | 'past';

export const keyOf = (side: Side, ...parts: unknown[]) => [
  ...(side === 'bought' ? queryKeys.purchases : queryKeys.ownOfferings),
  'catalog',
  ...parts,
];

/** Without `has_next`, a full page may have more behind it. */
export const hasMore = ({ data, has_next }: Rows, limit: number) => has_next ?? sentCount(data) >= limit;

export const bought = (kind: BoughtKind, limit = 20): Source => ({
  key: keyOf('bought', kind, limit),
  limit,
  read: KINDS[kind].bought,
});

export const created = (kind: Kind, limit = 15, scope?: { space_id?: string }): Source => ({
  key: keyOf('offered', 'created', kind, scope),
  limit,
  read: (page) => KINDS[kind].created({ ...page, ...scope }),
});

export const offered = (kind: OfferedKind, limit = 20, only?: { status?: EventStatus; filter?: string }): Source => ({
  key: keyOf('offered', kind, limit, only),
  limit,
  async read(page) {
    const offering_types = KINDS[kind].offered;
    const group = (await api.offerings({ ...page, offering_types, ...only })).data?.[offering_types];
    return { data: group?.items ?? [], has_next: group?.has_next };
  },
});

/** In one response, because the tabs count them. */
export const allBoughtCourses: Source = {
  key: keyOf('bought', 'courses', 'all'),
  limit: Infinity,
  async read({ community_id }) {
    const offering_types = KINDS.courses.offered;
    const { data } = await api.coursesPurchases({ community_id, offering_types, is_pagination_required: false });
    return { data: data.data, has_next: false };
  },
};

export const createdEvents = (status: EventStatus): Source =>
  status === 'upcoming'
    ? created('events')
    : {
        key: keyOf('offered', 'created', 'events', status),
        limit: 15,
        read: ({ limit, offset }) => api.eventsPlusWebinarProducts({ limit, offset, status }),
      };

/** A member's events, or the community's for an admin. */
export const ownEvents = (status: EventStatus, is_owner: boolean | undefined): Source => ({
  key: keyOf(is_owner ? 'offered' : 'bought', 'ownEvents', status),
  limit: 15,
  async read(page) {
    const request = { ...page, offering_types: KINDS.events.offered, status, is_owner };
    return is_owner ? api.eventsPlusWebinarProducts(request) : (await api.eventsPlusWebinarsPurchases(request)).data;
  },
});

const termsBody = ({ query, packageId }: Terms) =>
  ({
    ship_ids: packageId ? [packageId] : [],
    query,
    sort_oldest_to_newest: false,
  }) satisfies Partial<OfferingSearchRequest>;

/** Searches several kinds at once. Returns a function that picks one kind's results. */
export async function search(side: Side, community_id: string, terms: Terms, pages: [Kind, Page][]) {
  const { data } = await (side === 'bought' ? api.searchAllPurchases : api.searchAllOfferings)({
    community_id,
    offering_search_input: Object.fromEntries(pages.map(([kind, page]) => [KINDS[kind].search, page])),
    offering_types: pages.map(([kind]) => KINDS[kind].search),
    ...termsBody(terms),
  });
  return (kind: Kind): Rows => {
    const group = data?.[KINDS[kind].search];
    return { data: group?.results ?? [], has_next: group?.has_next };
  };
}

export const found =
  (side: Side, kind: Kind, limit = 10) =>
  (terms: Terms): Source => ({
    key: keyOf(side, 'search', kind, terms),
    limit,
    read: async ({ community_id, ...page }) => (await search(side, community_id, terms, [[kind, page]]))(kind),
  });

export const NO_TERMS: Terms = { query: '', packageId: '' };

/** Courses with their prices and coupons. The first page of the plain list also brings the community's packages. */
export const pricedCourses = (terms: Terms): Source => ({
  key: keyOf('offered', 'pricedCourses', terms),
  limit: 10,
  async read({ limit, offset }) {
    const withPackages = !offset && !terms.query && !terms.packageId;
    const { data } = await api.courseList({
      offering_search_input: { courses: { limit, offset }, ...(withPackages && { ships: { limit: -1, offset: 0 } }) },
      offering_types: withPackages ? ['courses', 'ships'] : ['courses'],
      ...termsBody(terms),
      show_ship_offerings: true,
      include_coupons: true,
    });
    return { data: data.courses?.results ?? [], has_next: data.courses?.has_next, packages: data.ships?.results };
  },
});
