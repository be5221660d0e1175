// The lists of what is offered, bought and created, and their searches.
import type { OfferingListKey, OfferingListKind, OfferingSearchRequest } from '../../src/api/community/catalog';
import type { PackageRecord } from '../../src/api/records';
import type { Page } from '../../src/api/row';
import type { Call, CommunityAnswers } from '../answer';
import { packageByCode, packageReply } from '../offerings/packageRecords';
import { isCreator } from '../offerings/sales';
import { cover } from '../pictures';
import { type Entry, listers, webinars } from './entries';

const entriesOf = (key: OfferingListKey, { state, member }: Call) => listers[key](state, member());

/** A limit of -1, or none, means all. */
function pageOf<T = Entry['item']>(entries: Entry[], { limit = -1, offset = 0 }: Partial<Page>) {
  const end = limit < 0 ? Infinity : offset + limit;
  return { data: entries.slice(offset, end).map(({ item }) => item as T), has_next: limit > 0 && entries.length > end };
}

const withStatus = (entries: Entry[], status: string | undefined) =>
  status === undefined ? entries : entries.filter(({ isPast }) => !!isPast === (status === 'past'));

type Request = Partial<Page> & { community_id?: string; status?: string };

const created =
  <T = Entry['item']>(key: OfferingListKey) =>
  (request: Request, call: Call) =>
    pageOf<T>(withStatus(entriesOf(key, call), request.status), request);

const bought =
  <T = Entry['item']>(key: OfferingListKey) =>
  (request: Request, call: Call) => {
    const entries = entriesOf(key, call).filter(({ isBought }) => isBought);
    return { data: pageOf<T>(withStatus(entries, request.status), request) };
  };

const SEARCH_KEYS: Record<Exclude<OfferingListKind, 'webinar'>, OfferingListKey> = {
  ships: 'ships',
  course: 'courses',
  events: 'events',
  group_channels: 'groups_channels',
  automation_group: 'automation_groups',
  one_v_one: 'one_v_one',
  locked_message: 'locked_messages',
  other_offerings: 'external_offerings',
};

function search(request: OfferingSearchRequest, call: Call, isListed: (entry: Entry) => boolean) {
  const [packageId] = request.ship_ids;
  const matches = ({ item: { id, name, title, teaser_text, ship_ids = [] } }: Entry) =>
    (name ?? title ?? teaser_text ?? '').toLowerCase().includes(request.query.toLowerCase()) &&
    (!packageId || id === packageId || ship_ids.includes(packageId));
  const groups = request.offering_types.map((key) => {
    const entries = entriesOf(key, call).filter(isListed).filter(matches);
    const { data, has_next } = pageOf(entries, request.offering_search_input[key] ?? { limit: 0 });
    return [key, { results: data, has_next }];
  });
  return { data: Object.fromEntries(groups) };
}

export const catalogAnswers: CommunityAnswers = {
  fetchPackages: created<PackageRecord>('ships'),
  coursesProducts: created('courses'),
  eventsPlusWebinarProducts: created('events'),
  zoveGCProducts: created('groups_channels'),
  whatsAppTelegramProducts: created('automation_groups'),
  spacesProducts: created('spaces'),
  OneVOneProducts: created('one_v_one'),
  lockedMsgProducts: created('locked_messages'),

  packagesPurchases: bought<PackageRecord>('ships'),
  coursesPurchases: bought('courses'),
  eventsPlusWebinarsPurchases: bought('events'),
  zoveGCPurchases: bought('groups_channels'),
  whatsAppTelegramPurchases: bought('automation_groups'),
  OneVOnePurchases: bought('one_v_one'),
  lockedMsgPurchases: bought('locked_messages'),

  offerings({ offering_types, status, filter, ...page }, call) {
    const asked = [offering_types].flat();
    const kinds = asked.length ? asked : ([...Object.keys(SEARCH_KEYS), 'webinar'] as OfferingListKind[]);
    const groups = kinds.map((kind) => {
      const all = kind === 'webinar' ? webinars(call.state, call.member()) : entriesOf(SEARCH_KEYS[kind], call);
      const listed = withStatus(all, status).filter(
        (entry) => (entry.isOnSale || status === 'past') && (!filter || entry.item.type?.includes(filter)),
      );
      const { data, has_next } = pageOf(listed, page);
      return [kind, { items: data, has_next }];
    });
    return { data: Object.fromEntries(groups) };
  },

  searchAllPurchases: (request, call) => search(request, call, ({ isBought }) => isBought),

  /** Also serves `courseList`. The creator finds what isn't on sale too. */
  searchAllOfferings: (request, call) =>
    search(request, call, ({ isOnSale }) => isOnSale || isCreator(call.state, call.member())),

  fetchPackage({ ref_code }, { state, member }) {
    const {
      expiry = '',
      period_type = 'yearly',
      purchased_flag = false,
    } = packageReply(packageByCode(state, ref_code), member());
    return { data: { expiry, period_type, purchased_flag } };
  },

  getCrestvaneOffering: () => ({
    data: [
      {
        title: 'The first home club',
        image: cover('property'),
        redirectTo: { type: 'in_app', offering: { type: 'automation_groups', ref_code: 'first-home' } },
      },
      {
        title: 'Our Telegram channels',
        image: cover('talk'),
        redirectTo: { type: 'in_app', offering: { type: 'automation_groups', filter: 'telegram' } },
      },
      {
        title: 'Books and planners',
        image: cover('reading'),
        redirectTo: { type: 'in_app', offering: { type: 'external_offerings' } },
      },
      {
        title: 'Compare home loans',
        image: cover('bank'),
        redirectTo: { type: 'external', url: '/pages/home-loans' },
      },
    ],
  }),
};
