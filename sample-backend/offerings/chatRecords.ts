// The backend's record of a channel or group: derived from the chat, plus the overrides in `state.chatRecords`.
import type { ChannelRecord } from '../../src/api/account/channels';
import type { OfferedPlan } from '../../src/api/records';
import type { Member } from '../account/members';
import type { Call } from '../answer';
import { findChat, isPaid, type KeptChat, refuse } from '../chat/store';
import type { State } from '../state';
import { formerSubscribers } from './chatSubscriptions';
import { listedOffers } from './offers';
import { packagesHolding, shipIdsOf } from './packageRecords';
import { affiliateProgramme, OFFERING_HOST } from './sales';

const SHORT = 'Notes and answers from people who like their money boring and their weekends long.';
const LONG =
  'Every trading day at eight: what moved overnight, which three charts deserve a look, and what we do about it, ' +
  'which is mostly nothing. On Fridays we go through your questions, one portfolio at a time. No tips, no targets.';
const EVENINGS =
  'When the market has closed, we open our journals: what we traded, why, and what it cost us. Losing trades come ' +
  'first. Bring your own charts, and expect to be asked where your stop was. No calls, no screenshots of profits.';

const PLANS: OfferedPlan[] = [
  { planID: 'p1', channelPrice: 499, channelPeriod: 'monthly' },
  { planID: 'p2', channelPrice: 4999, channelPeriod: 'yearly', discountPercentage: 16 },
];

/** By the chat's id. */
export type RecordChanges = Partial<Record<string, Partial<ChannelRecord>>>;

export const sampleRecordChanges = (): RecordChanges => ({
  'channel-paid': { c_des: LONG },
  'group-paid': { c_des: EVENINGS },
  'channel-bought': {
    c_plan_array: [
      { ...PLANS[0]! },
      { planID: 'p3', channelPrice: 699, channelPeriod: 'custom', channelDays: 45 },
      { planID: 'p4', channelPrice: 9999, channelPeriod: 'one time' },
    ],
  },
  'group-bought': {
    c_des: 'A small table: once a month we go through one member’s portfolio together.',
    c_published_flag: false,
    c_plan_array: [{ planID: 'p5', channelPrice: 499, channelPeriod: 'one time' }],
  },
});

/** The package fields beside a record. Editing one of these two chats leads on to its packages. */
export const packagesOf = (state: State, id: string) => ({
  ship_ids: shipIdsOf(state, id),
  is_redirection_needed_on_package_crud_page: ['channel-bought', 'group-bought'].includes(id),
});

const GONE = 'This chat is no longer there.';

export function offeredChat(state: State, id: string) {
  const chat = findChat(state, id);
  return chat && chat.data.type !== 'messaging' ? chat : refuse(404, GONE);
}

export function ownChat({ state, member }: Call, id: string | null) {
  const chat = offeredChat(state, id ?? '');
  return chat.data.created_by_id === member().id ? chat : refuse(403, 'Only its creator may edit this chat.');
}

/** The last part of a chat's link is its reference code. */
export const chatByCode = ({ chat }: State, code: string) =>
  [...chat.chats.values()].find(({ data }) => code && data.c_url_idf === code) ?? refuse(404, GONE);

function sales(state: State, chat: KeptChat): Partial<ChannelRecord> {
  const { data, members } = chat;
  const { c_plan_array = PLANS } = state.chatRecords[data.id] ?? {};
  return {
    c_plan_array,
    c_earnings: { totalSubscriptionsFromZove: 40 + members.size + formerSubscribers(state, chat).length },
    creatorAffiliateEarning: { affiliatePurchasedCount: 7 },
    affiliateData: affiliateProgramme(
      data.id,
      data.type.startsWith('Broadcast') ? 'ZoveChannelChat' : 'ZoveGroupChat',
      Math.max(...c_plan_array.map(({ channelPrice }) => channelPrice)),
    ),
  };
}

/** What is in a package isn't sold singly too: visitors learn where to buy it. */
function inPackages(state: State, { data, members }: KeptChat, viewer: Member, about = ''): Partial<ChannelRecord> {
  const names = packagesHolding(state, data.id).map(({ name }) => `“${name}”`);
  if (!names.length || members.has(viewer.id)) return {};
  return {
    c_plan_array: [],
    c_des: `Comes with ${names.join(' or ')}: see the packages in the store.\n${about}`,
    isAffiliateApplicableForSharing: false,
  };
}

export function recordOf(state: State, chat: KeptChat, viewer: Member): ChannelRecord {
  const { id, name = '', image, c_des = SHORT, c_view_privacy, c_url = '', c_url_idf = id } = chat.data;
  const own = { ...(isPaid(chat) && sales(state, chat)), ...state.chatRecords[id] };
  const isAffiliate = !!own.affiliateData?.isActive && viewer.id !== chat.data.created_by_id;
  return {
    _id: id,
    c_n: name,
    c_pic: image,
    c_des,
    c_paid_flag: isPaid(chat),
    c_published_flag: true,
    c_view_privacy,
    c_url_prefix: c_url.replace(/^[^/]*/, OFFERING_HOST),
    c_url_identifier: c_url_idf,
    urlToShare: `${c_url}${c_url_idf}${isAffiliate ? `?ref=${viewer.userName}` : ''}`,
    isAffiliateApplicableForSharing: isAffiliate,
    offer_obj: listedOffers(state, id, viewer.id === chat.data.created_by_id),
    ...own,
    ...inPackages(state, chat, viewer, own.c_des ?? c_des),
  };
}
