/*
 * Tracks which offerings members have shared and derives their links, earnings and purchase
 * ledgers. The state stores only small share records; titles, paths and prices are worked out
 * again on each request by matching a share's offering id against a list gathered from courses,
 * automation groups, webinars, paid chats and locked messages. Purchases are not recorded one by
 * one either: a share holds a count, and the ledger is generated from it, so the total earning and
 * the listed rows come from the same function.
 */
import type { AffiliateLedgerEntry, AffiliateLink } from '../../src/api/account/affiliates';
import { cast } from '../account/cast';
import type { Member } from '../account/members';
import type { AccountAnswers } from '../answer';
import { isPaid } from '../chat/store';
import { recordOf } from '../offerings/chatRecords';
import type { State } from '../state';
import { daysAgo } from '../time';

/** An offering whose link a member has shared. */
export type Share = { memberId: string; offeringId: string; createdAt: string; purchases: number; clicks: number };

/**
 * The common shape that the different kinds of offering are reduced to. The two omitted channel
 * fields depend on the owner and on the viewer, so they are added only when a link is built.
 */
type Offering = Pick<AffiliateLink, 'offering_type'> & {
  id: string;
  path: string;
  channel: Omit<NonNullable<AffiliateLink['channel']>, 'c_c_id' | 'url_to_share'>;
};

const selling = (isSelling: boolean) => (isSelling ? 'selling' : 'notSelling');
const statusOf = ({ c_status }: { c_status?: string }) => selling(c_status === 'PublishedAndSelling');

/** Everything that can be shared, one list per kind. */
function offeringsByKind(state: State, viewer: Member): Offering[][] {
  return [
    state.courses.map((course) => ({
      id: course._id,
      offering_type: 'courses',
      path: `courses/${course.c_url_identifier}`,
      channel: {
        c_n: course.title,
        c_des: course.description,
        c_pic: course.introUrl?.imageUrl ?? undefined,
        c_status: statusOf(course),
      },
    })),
    state.automationGroups.map(({ _id, c_n = '', c_des, c_pic, c_type, ...group }) => ({
      id: _id,
      offering_type: 'automationgroups',
      path: `g/${group.c_url_identifier}`,
      channel: { c_n, c_des, c_pic, c_type, c_status: statusOf(group) },
    })),
    state.webinars.map((webinar) => ({
      id: webinar._id,
      offering_type: 'webinars',
      path: `webinar/${webinar.c_url_identifier}`,
      channel: { c_n: webinar.title, c_des: webinar.description, c_pic: webinar.pic, c_status: statusOf(webinar) },
    })),
    [...state.chat.chats.values()].filter(isPaid).map((chat) => {
      const { _id, c_n, c_des, c_pic, c_published_flag } = recordOf(state, chat, viewer);
      // Paid channels and groups come from the same collection, and the chat type's prefix tells
      // them apart. It decides both the offering type, which sets the reward, and the path prefix.
      const isChannel = chat.data.type.startsWith('Broadcast');
      return {
        id: _id,
        offering_type: isChannel ? 'channels' : 'groups',
        path: `${isChannel ? 'jcp' : 'jgp'}/${chat.data.c_url_idf}`,
        channel: { c_n, c_des, c_pic, c_status: selling(!!c_published_flag) },
      };
    }),
    state.lockedMessages.map((message) => ({
      id: message.id,
      offering_type: 'lockedMessage',
      path: `lm/${message.locked_message_refcode}`,
      channel: { c_n: message.visible_message_text, c_status: 'selling' },
    })),
  ];
}

const PURCHASES = [13, 4, 2, 7, 1, 0, 3, 5];

/** Takes offerings of all kinds in turn. */
function sharesOf(state: State, memberId: string, count: number) {
  const member = state.members.find(({ id }) => id === memberId)!;
  // Each offering is tagged with its position within its kind. Sorting by that position is stable,
  // so the result takes the first of each kind, then the second of each, and a short count still
  // gives a mix.
  return offeringsByKind(state, member)
    .flatMap((kind) => kind.map(({ id }, turn) => ({ id, turn })))
    .sort((a, b) => a.turn - b.turn)
    .slice(0, count)
    .map(({ id }, index) => {
      const purchases = PURCHASES[index % PURCHASES.length]!;
      // Clicks never fall below purchases. Index 3 has 7 purchases and 77 + 21 % 17 = 81 clicks;
      // index 8 starts the purchase counts again at 13 but gets 148 clicks instead of 143.
      const clicks = purchases * 11 + ((index * 7) % 17);
      return { memberId, offeringId: id, createdAt: daysAgo(30 + index * 6), purchases, clicks };
    });
}

/**
 * Needs members and offerings to be in the state already, since shares are picked from them.
 */
export function seedShares(state: State) {
  state.shares = [
    ...sharesOf(state, cast.kabir, 24),
    ...sharesOf(state, cast.leela, 5),
    ...sharesOf(state, cast.rohan, 3),
  ];
}

const REWARDS = {
  courses: 1250,
  automationgroups: 150,
  webinars: 74.75,
  channels: 125,
  groups: 125,
  lockedMessage: 50,
};

/** The fourth purchase was refunded. */
function ledgerOf({ members }: State, share: Share, type: Offering['offering_type']): AffiliateLedgerEntry[] {
  // The sharer can't be a buyer of their own link, and members without a first name are left out
  // because the ledger shows names.
  const buyers = members.filter(({ id, role, firstName }) => role === 'USER' && firstName && id !== share.memberId);
  // Rows run from newest to oldest. A course share with 5 purchases totals 1250 * (4 - 1) = 3750,
  // as the fourth row counts negative. With fewer eligible members than purchases, the ledger is
  // shorter than the count.
  return buyers.slice(0, share.purchases).map(({ id, firstName, lastName }, index) => ({
    _id: `${share.offeringId}-${id}`,
    purchased_by: id,
    purchased_by_user_name: `${firstName} ${lastName}`,
    reward: REWARDS[type] * (index === 3 ? -1 : 1),
    updatedAt: daysAgo(0.3 + index * 2.17),
  }));
}

export const sharingAnswers: AccountAnswers = {
  updateUserAffiliate({ offering_id: offeringId }, { state: { shares }, member }) {
    const memberId = member().id;
    // Sharing the same offering again changes nothing, so its date and counts survive.
    if (!shares.some((share) => share.memberId === memberId && share.offeringId === offeringId)) {
      shares.unshift({ memberId, offeringId, createdAt: daysAgo(0), purchases: 0, clicks: 0 });
    }
    return {};
  },

  fetchAffiliateData({ limit, offset }, { state, member }) {
    const viewer = member();
    const offerings = offeringsByKind(state, viewer).flat();
    const owner = state.members.find(({ id }) => id === cast.ishaan)!;
    const links = state.shares.flatMap((share): AffiliateLink[] => {
      const offering = offerings.find(({ id }) => id === share.offeringId);
      // A share whose offering no longer exists yields no link, nor does one that belongs to
      // another member. Paging comes after this, so pages are not left with gaps.
      if (!offering || share.memberId !== viewer.id) return [];
      const { id, offering_type, path, channel } = offering;
      const link = {
        _id: `share-${id}`,
        offering_id: id,
        offering_type,
        channel: { ...channel, c_c_id: owner.id, url_to_share: `community.example/${path}?ref=${viewer.userName}` },
        user: { f_n: owner.firstName, l_n: owner.lastName, verified: true },
        click_count: share.clicks,
        purchase_count: share.purchases,
        total_earning: ledgerOf(state, share, offering_type).reduce((sum, { reward = 0 }) => sum + reward, 0),
        createdAt: share.createdAt,
      };
      return [link];
    });
    return { data: links.slice(offset, offset + limit) };
  },

  fetchAffiliateLedgerData({ offering_id, offering_type, limit, offset }, { state, member }) {
    const share = state.shares.find(
      ({ memberId, offeringId }) => memberId === member().id && offeringId === offering_id,
    );
    // The reward rate follows the type in the request, so it matches the link's total only if the
    // request repeats that link's type.
    return { data: share ? ledgerOf(state, share, offering_type).slice(offset, offset + limit) : [] };
  },
};
