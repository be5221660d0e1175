// Who bought an offering: its real buyers, and members of the crowd to fill the lists.
import dayjs from 'dayjs';

import type { MemberPurchase, MemberQuery, OfferingQuery } from '../../src/api/account/buyers';
import { CROWD, crowdIds } from '../account/crowd';
import type { Member } from '../account/members';
import type { AccountAnswers, Call } from '../answer';
import { offeredChat } from '../offerings/chatRecords';
import { formerSubscribers, subscriptionEnd } from '../offerings/chatSubscriptions';
import { groupById } from '../offerings/groupRecords';
import { asOwner } from '../offerings/sales';
import { webinarById } from '../offerings/webinarRecords';
import type { State } from '../state';

const LIST_LIMIT = 25;
/** A one-time purchase is stored as a subscription that ends in a century. */
const LIFETIME_DAYS = 50 * 365;

/**
 * Negative days give a date in the past, so the same helper serves both start and end dates.
 */
const dateIn = (days: number) => dayjs().add(days, 'day').format('D MMM YYYY');

/**
 * Both sides are cut to the start of the day, so the hour doesn't matter: something ending later
 * today gives 0, and something that ended late yesterday gives -1.
 */
const daysUntil = (end: string | number) => dayjs(end).startOf('day').diff(dayjs().startOf('day'), 'day');

const contactOf = ({ firstName, lastName, phone, email }: Member) => ({
  user_name: `${firstName} ${lastName}`.trim(),
  phone,
  email,
});

/**
 * Keeps the order of the ids, drops repeats after their first place and skips ids that match no
 * member.
 */
const membersWith = (state: State, ids: string[]) =>
  [...new Set(ids)].flatMap((id) => state.members.find((member) => member.id === id) ?? []);

/** `days` until it ends: negative once it has expired, undefined for lifetime access. */
type Subscription = { member: Member; days?: number };

/**
 * Joins real end dates with invented ones. Automation groups use only what is stored; chats fall
 * back to made-up periods where no end is known, so that the dashboard has active, expiring,
 * expired and lifetime rows.
 */
function subscriptionsOf({ channelID, channelType }: OfferingQuery, call: Call): Subscription[] {
  const state = asOwner(call);
  if (channelType === 'ZoveAutomationGroup') {
    const { buyers } = groupById(state, channelID);
    return membersWith(state, Object.keys(buyers)).map((member) => {
      const end = buyers[member.id]?.subscription.end_at;
      return { member, days: end ? daysUntil(end) : undefined };
    });
  }
  const chat = offeredChat(state, channelID);
  // The community's creator is in the chat without having bought anything.
  const ids = [...chat.members.keys()].filter((id) => id !== state.community.createdBy);
  const crowd = crowdIds(CROWD.length);
  // Only the sample chats have a past: a newly created one has none of the crowd in it.
  const former = ids.some((id) => crowd.includes(id)) ? crowd.filter((id) => !ids.includes(id)).slice(0, 41) : [];
  return [
    ...membersWith(state, ids).map((member, index) => {
      const end = subscriptionEnd(state, channelID, member.id);
      if (end) return { member, days: daysUntil(end) > LIFETIME_DAYS ? undefined : daysUntil(end) };
      // The position makes the result repeatable: indexes 0, 1 and 2 get 3, 14 and 25 days, and
      // the values stay between 3 and 29. Every ninth member has lifetime access instead.
      return { member, days: index % 9 === 8 ? undefined : 3 + ((index * 11) % 27) };
    }),
    ...membersWith(state, formerSubscribers(state, chat)).map((member) => ({ member, days: -1 })),
    ...membersWith(state, former).map((member, index) => ({ member, days: -2 - index * 4 })),
  ];
}

/**
 * The default turns lifetime access into an endless period. Day 0 still counts as active.
 */
const isActive = ({ days = Infinity }: Subscription) => days >= 0;

/** The dashboard and the search for one kind of single purchase. */
function purchases(buyersOf: (state: State, id: string) => string[]) {
  // Dates are derived from the position, so the ids must come newest first: indexes 0 to 4 give 0,
  // 1, 2, 3 and 3 days ago. The list and the search both go through here and therefore show the
  // same date for a buyer.
  function sales(id: string, call: Call) {
    const state = asOwner(call);
    return membersWith(state, buyersOf(state, id)).map((member, index) => ({
      member,
      date: dateIn(-Math.ceil(index * 0.7)),
    }));
  }
  return {
    list({ channelID }: OfferingQuery, call: Call) {
      const rows = sales(channelID, call).map(({ member, date }) => ({
        _id: member.id,
        ...contactOf(member),
        subscription_start_date: date,
      }));
      return { fetchTotalSubscriptions: rows.length, fetchLatestSoldWebinars: rows.slice(0, LIST_LIMIT) };
    },
    find({ channelID, mobile }: MemberQuery, call: Call): MemberPurchase {
      // Searches all buyers, including those beyond the list's limit, and needs the phone number
      // to match exactly.
      const sale = sales(channelID, call).find(({ member }) => member.phone === mobile);
      return sale ? { ...contactOf(sale.member), start_at: sale.date } : {};
    },
  };
}

const lockedMessages = purchases(
  (state, id) => state.lockedMessages.find((message) => message.id === id)?.buyers ?? [],
);
/**
 * Cohorts are looked up along with courses, and an unknown id gives an empty list. Reversing the
 * keys puts the buyer added last at the front.
 */
const courses = purchases(({ courses, cohorts }, id) => {
  const course = [...courses, ...cohorts].find(({ _id }) => _id === id);
  return Object.keys(course?.buyers ?? {}).reverse();
});
const webinars = purchases((state, id) => {
  const { buyers, isNew } = webinarById(state, id);
  // The inner copy keeps reverse from reordering the stored buyers. The crowd joins only if there
  // is a real buyer and the webinar isn't new; someone in both groups is listed once, as a real
  // buyer.
  return [...[...buyers].reverse(), ...(buyers.length && !isNew ? crowdIds(30) : [])];
});

export const buyerAnswers: AccountAnswers = {
  fetchMemberManagementDetails(offering, call) {
    const all = subscriptionsOf(offering, call);
    // Both bounds are included, and lifetime access is left out since it has no end. That is why
    // the active count is the sum of those ending from today on and the lifetime ones, shown in
    // two separate lists.
    const ending = (from: number, to: number) =>
      all.filter(({ days }) => days !== undefined && days >= from && days <= to);
    const rowOf = ({ member, days }: Subscription) => ({
      _id: member.id,
      ...contactOf(member),
      subscription_end_date: days === undefined ? undefined : dateIn(days),
    });
    const lifetime = all.filter(({ days }) => days === undefined);
    // Counts cover everyone, while each list is cut to the limit.
    return {
      fetchActiveSubscriptionsCount: all.filter(isActive).length,
      fetchActiveSubscriptionsExpiringNext7Days: ending(0, 7).length,
      fetchExpiredSubscriptionsCount: ending(-Infinity, -1).length,
      fetchExpiredSubscriptionsExpiredLast7Days: ending(-7, -1).length,
      fetchActiveSubscriptions: ending(0, Infinity).slice(0, LIST_LIMIT).map(rowOf),
      fetchActiveSubscriptionsLifeTimeAccess: lifetime.slice(0, LIST_LIMIT).map(rowOf),
    };
  },

  fetchSingleMemberSubsciptionDetails(query, call) {
    const found = subscriptionsOf(query, call).find(({ member }) => member.phone === query.mobile);
    // No match is answered with blank contact details and no data field rather than an error.
    if (!found) return { user_name: '', phone: '', email: '' };
    const { member, days } = found;
    const period =
      days === undefined ? { plan_period_type: 'one time' } : { plan_period_type: 'monthly', end_at: dateIn(days) };
    return {
      ...contactOf(member),
      data: [{ id: `subscription-${member.id}`, status: isActive(found) ? 'active' : 'expired', ...period }],
    };
  },

  fetchMemberManagementCourseDetails: courses.list,
  fetchMemberManagementLockedMessageDetails: lockedMessages.list,
  fetchMemberManagementWebinarDetails: webinars.list,
  fetchSingleMemberCourseDetails: courses.find,
  fetchSingleMemberLockedMessageDetails: lockedMessages.find,
  fetchSingleMemberWebinarDetails: webinars.find,
};
