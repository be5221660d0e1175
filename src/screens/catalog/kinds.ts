// Every kind of offering has a different name and endpoint on each side. No other file of the catalog spells them out.
import { communityApi as api, freeProductApi } from '@/api';
import type { OfferingTabName } from '@/api/account/settings';
import type { OfferingListKey, OfferingListKind } from '@/api/community/catalog';
import type { ExternalOfferingRecord } from '@/api/community/externalOfferings';
import type { FreeProductRecord } from '@/api/freeProducts';
import type { CourseCardItem, PackageRecord, SpaceCardItem } from '@/api/records';
import type { CommunityPage } from '@/api/row';

export type Item = CourseCardItem | SpaceCardItem | PackageRecord | ExternalOfferingRecord | FreeProductRecord;

/** One page of a list. Some endpoints don't return `has_next`. */
export type Rows = { data: Item[]; has_next?: boolean };

type Read = (request: CommunityPage & { space_id?: string }) => Promise<Rows>;

type Names = { offered?: OfferingListKind; search: OfferingListKey; bought?: Read; created: Read };

const unwrap = async (response: Promise<{ data: Rows }>) => (await response).data;
const wrap = async (response: Promise<Item[]>) => ({ data: await response });

export const KINDS = {
  packages: {
    offered: 'ships',
    search: 'ships',
    bought: (page) => unwrap(api.packagesPurchases({ ...page, offering_types: 'ships' })),
    created: (page) => api.fetchPackages(page),
  },
  courses: {
    offered: 'course',
    search: 'courses',
    bought: (page) => unwrap(api.coursesPurchases({ ...page, offering_types: 'course' })),
    created: (page) => api.coursesProducts(page),
  },
  events: {
    offered: 'events',
    search: 'events',
    bought: (page) => unwrap(api.eventsPlusWebinarsPurchases(page)),
    created: ({ limit, offset }) => api.eventsPlusWebinarProducts({ limit, offset, status: '' }),
  },
  chats: {
    offered: 'group_channels',
    search: 'groups_channels',
    bought: (page) => unwrap(api.zoveGCPurchases(page)),
    created: (page) => api.zoveGCProducts(page),
  },
  automation: {
    offered: 'automation_group',
    search: 'automation_groups',
    bought: (page) => unwrap(api.whatsAppTelegramPurchases(page)),
    created: (page) => api.whatsAppTelegramProducts(page),
  },
  services: {
    offered: 'one_v_one',
    search: 'one_v_one',
    bought: (page) => unwrap(api.OneVOnePurchases(page)),
    created: (page) => api.OneVOneProducts(page),
  },
  locked: {
    offered: 'locked_message',
    search: 'locked_messages',
    bought: (page) => unwrap(api.lockedMsgPurchases({ ...page, offering_types: 'locked_message' })),
    created: (page) => api.lockedMsgProducts(page),
  },
  external: {
    offered: 'other_offerings',
    search: 'external_offerings',
    created: (page) => api.externalProductsFetch(page),
  },
  free: {
    search: 'free_products',
    bought: ({ limit, offset }) => wrap(freeProductApi.getRedeemedFreeProducts({ limit, offset })),
    created: ({ limit, offset }) => wrap(freeProductApi.getCreatedFreeProducts({ limit, offset })),
  },
  spaces: { search: 'spaces', created: (page) => api.spacesProducts(page) },
} as const satisfies Record<string, Names>;

export type Kind = keyof typeof KINDS;

type KindWith<Name extends keyof Names> = {
  [K in Kind]: (typeof KINDS)[K] extends Record<Name, unknown> ? K : never;
}[Kind];

export type OfferedKind = KindWith<'offered'>;
export type BoughtKind = KindWith<'bought'>;

/** The community's name for a search key, or else the key itself. */
const getOfferingTabName = (names: OfferingTabName[] | undefined, key: string) =>
  names?.find(({ label }) => label === key)?.value ?? key;

export const titleOf = (names: OfferingTabName[] | undefined, kind: Kind) =>
  kind === 'packages' ? 'Packages' : getOfferingTabName(names, KINDS[kind].search);

export function idOf(item: Item) {
  const { id, _id, space_id, slug } = item as SpaceCardItem;
  return String(id ?? _id ?? space_id ?? slug);
}
