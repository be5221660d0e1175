import type { OfferingTabName } from '@/api/account/settings';
import type { Page } from '@/api/row';

import type { Gradient } from '../cards/cardParts';
import { type Item, type Kind, titleOf } from '../kinds';
import type { ListRoute } from '../lists/lists';
import type { Side } from '../sources';

export type StoreKind = Exclude<Kind, 'spaces'>;

/** How many cards a section shows. */
export const PREVIEW = 3;

const VIOLET: Gradient = ['#D5CDFF', '#FEF8E6'];

/** In the default order, with each side's full list. */
export const SECTIONS: Record<StoreKind, { colors: Gradient } & Record<Side, ListRoute>> = {
  packages: { colors: VIOLET, offered: 'PackagesOfferings', bought: 'PackagesPurchases' },
  courses: { colors: VIOLET, offered: 'CourseOfferings', bought: 'CoursePurchases' },
  events: { colors: ['#D5CDFF', '#E6FEF0'], offered: 'WebinarOfferings', bought: 'WebinarPurchases' },
  chats: { colors: ['#CDF0FF', '#FBFEE6'], offered: 'ChatsOfferings', bought: 'ChatsPurchases' },
  automation: {
    colors: ['#FFF7CD', '#E6FEF0'],
    offered: 'WhatsappAndTelegramOfferings',
    bought: 'WhatsappAndTelegramPurchases',
  },
  services: { colors: ['#FFF4CD', '#E6F2FE'], offered: 'OneVOneOfferings', bought: 'OneVOnePurchases' },
  locked: { colors: ['#CDFFE7', '#FEE6F2'], offered: 'LockedMessagesOfferings', bought: 'LockedMessagesPurchases' },
  external: { colors: VIOLET, offered: 'ExternalOfferingsFull', bought: 'ExternalOfferingsFull' },
  free: { colors: VIOLET, offered: 'RedeemedFreeProducts', bought: 'RedeemedFreeProducts' },
};

const SEARCHED: StoreKind[] = [
  'events',
  'courses',
  'automation',
  'chats',
  'packages',
  'services',
  'locked',
  'external',
  'free',
];
const UNWANTED: Record<Side, StoreKind[]> = { bought: ['packages', 'external'], offered: ['free'] };

/** The search asks for every kind, with a limit of 0 for those that the side doesn't show. */
export const searchPages = (side: Side) =>
  SEARCHED.map((kind): [StoreKind, Page] => [kind, { limit: UNWANTED[side].includes(kind) ? 0 : PREVIEW, offset: 0 }]);

export type Preview = { items: Item[]; hasMore: boolean };

export type Section = Partial<Preview> & {
  kind: StoreKind;
  /** Set instead of `items` if the kind's own request failed. `error` is unset while it is retried. */
  failure?: { error: unknown; retry: () => void };
};

/** Sections with a `sortOrder` come first; the others keep the default order. */
export function ordered(sections: Section[], names: OfferingTabName[] | undefined) {
  const rank = ({ kind }: Section) =>
    names?.find(({ value }) => value === titleOf(names, kind))?.sortOrder || Number.MAX_SAFE_INTEGER;
  const position = ({ kind }: Section) => Object.keys(SECTIONS).indexOf(kind);
  return sections
    .filter(({ items, failure }) => items?.length || failure)
    .sort((a, b) => rank(a) - rank(b) || position(a) - position(b));
}
