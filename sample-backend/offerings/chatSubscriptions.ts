// Members' subscriptions to paid chats. A member without one was added by the owner.
import type { SubscriptionExtendDetails } from '../../src/api/account/subscriptions';
import type { OfferedPlan } from '../../src/api/records';
import { cast } from '../account/cast';
import type { AccountAnswers, Call } from '../answer';
import { addMembers, removeMembers } from '../chat/changes';
import { isPaid, type KeptChat, refuse } from '../chat/store';
import type { State } from '../state';
import { offeredChat } from './chatRecords';

/** When each subscription ends, by its id. */
export type ChatSubscriptions = Partial<Record<string, string>>;

const idOf = (chatId: string, memberId: string) => `${chatId}:${memberId}`;

export const sampleChatSubscriptions = (): ChatSubscriptions => ({
  [idOf('channel-bought', cast.kabir)]: '2030-03-07T09:00:00.000Z',
  [idOf('channel-bought', cast.leela)]: '2030-06-18T09:00:00.000Z',
  [idOf('channel-paid', cast.leela)]: '2030-01-12T09:00:00.000Z',
  [idOf('group-paid', cast.leela)]: '2030-09-02T09:00:00.000Z',
});

export const subscriptionEnd = (state: State, chatId: string, memberId: string) =>
  state.chatSubscriptions[idOf(chatId, memberId)];

/** The ids of those who have stopped their subscription. */
export const formerSubscribers = ({ chatSubscriptions }: State, { data, members }: KeptChat) =>
  Object.keys(chatSubscriptions)
    .filter((id) => id.startsWith(`${data.id}:`))
    .map((id) => id.slice(data.id.length + 1))
    .filter((memberId) => !members.has(memberId));

export function subscriptionOf(
  state: State,
  chat: KeptChat,
  memberId: string,
): Omit<SubscriptionExtendDetails, 'channelDetail'> {
  if (!isPaid(chat) || !chat.members.has(memberId)) return {};
  const _id = idOf(chat.data.id, memberId);
  const end_at = state.chatSubscriptions[_id];
  return { onlyAddedByAdmin: !end_at, currentSubObj: end_at ? { _id, status: 'active', end_at } : undefined };
}

const MONTHS: Partial<Record<string, number>> = {
  monthly: 1,
  quarterly: 3,
  'semi annual': 6,
  yearly: 12,
  'one time': 1200,
};

/** Lets the member in until then, or for longer if that was paid before. */
export function letIn(state: State, chat: KeptChat, memberId: string, end: string) {
  const id = idOf(chat.data.id, memberId);
  const former = state.chatSubscriptions[id] ?? end;
  state.chatSubscriptions[id] = former > end ? former : end;
  addMembers(state, chat, [memberId]);
}

/** Starts a subscription, or extends a running one by the plan's period. */
export function subscribe(state: State, chat: KeptChat, memberId: string, { channelPeriod, channelDays }: OfferedPlan) {
  const now = new Date().toISOString();
  const former = subscriptionEnd(state, chat.data.id, memberId) ?? now;
  const end = new Date(former > now ? former : now);
  end.setUTCMonth(end.getUTCMonth() + (MONTHS[channelPeriod] ?? 0), end.getUTCDate() + Number(channelDays ?? 0));
  letIn(state, chat, memberId, end.toISOString());
}

function stop({ channelID, subscriptionID }: { channelID: string; subscriptionID?: string }, { state, member }: Call) {
  const id = idOf(channelID, member().id);
  if (subscriptionID && subscriptionID !== id) refuse(404, 'There is no such subscription.');
  state.chatSubscriptions[id] = new Date().toISOString();
  removeMembers(state, offeredChat(state, channelID), [member().id]);
  return { message: 'Subscription stopped' };
}

export const chatSubscriptionAnswers: AccountAnswers = {
  stopSubscriptionForChannel: stop,
  stopSubscriptionForGroup: stop,
  stopDirectSubscriptionForChannel: stop,
  stopDirectSubscriptionForGroup: stop,
};
