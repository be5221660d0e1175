// Resolves a route's params to what the conversation screen shows.
import { accountApi, asPromise, communityApi, reportChange } from '@/api';
import type { ChannelRecord, CreatorProfile } from '@/api/account/channels';
import type { MemberProfile } from '@/api/community/profile';
import { isPaidChat, isPaidType, type Kind, type OfferedKind } from '@/features/chats/kinds';
import type { ChatRouteParams, DirectChatParams } from '@/navigation/params/chat';
import type { ChatChannel, ChatClient } from '@/platform/chat/client';
import { hiddenOrNot } from '@/platform/chat/common';
import { connectedClient } from '@/state/chat/chatConnection';
import { store } from '@/state/store';

import { otherMember } from '../otherMember';
import { isMemberOf } from '../role';

export const PAGE = 25;

export type Opened = { profile?: MemberProfile; otherUserID?: string } & (
  | { face: 'conversation'; channel: ChatChannel }
  | { face: 'paywall'; kind: OfferedKind; record: ChannelRecord; creatorProfile?: CreatorProfile }
  | { face: 'trial'; otherUserID: string }
  | { face: 'missing' }
);

/** Thrown if the other member's profile fails to load, which closes the direct chat. */
export class ProfileUnread extends Error {}

const firstPage = { messages_limit: PAGE };

/** True for non-members of a chat that is paid according to the route, its type or its flag. */
export const isLockedOut = (channel: ChatChannel, { channelType }: ChatRouteParams) =>
  channel.type !== 'messaging' && (isPaidType(channelType) || isPaidChat(channel.data)) && !isMemberOf(channel);

/** Returns a channel or group from the client's cache, so it can render without loading. */
export function heldChat(client: ChatClient | undefined, kind: Kind, params: ChatRouteParams): Opened | undefined {
  const { refID, channelID, channelType } = params;
  if (!client || kind.name === 'direct' || refID || !channelID) return undefined;
  const channel = client.channel(channelType ?? kind.freeType, channelID);
  return channel.data && isMemberOf(channel) ? { face: 'conversation', channel } : undefined;
}

async function openOffered(client: ChatClient, kind: OfferedKind, params: ChatRouteParams): Promise<Opened> {
  const { refID, channelType, ref: shared_by_ref_code } = params;
  const channelID = refID
    ? String((await asPromise(kind.fetchRecordByCode, { refCode: refID, shared_by_ref_code })).channelDetail._id)
    : params.channelID;
  if (!channelID) return { face: 'missing' };

  // Only members may query a paid chat, and the route doesn't always say that it is one.
  const joined = { members: { $in: [client.user!.id] } };
  const readable = isPaidType(channelType) ? joined : { $or: [{ type: kind.freeType }, joined] };
  const filter = { id: channelID, type: { $in: [kind.freeType, kind.paidType] }, $and: [hiddenOrNot, readable] };
  const [channel] = await client.queryChannels(filter, {}, firstPage);
  if (channel && !isLockedOut(channel, params)) return { face: 'conversation', channel };

  channel?.stopWatching().catch(() => {});
  const { channelData, creatorProfile } = await asPromise(kind.fetchRecord, { channelID, shared_by_ref_code });
  const isPaid = channel || isPaidType(channelType) || channelData?.c_paid_flag;
  return channelData && isPaid ? { face: 'paywall', kind, record: channelData, creatorProfile } : { face: 'missing' };
}

async function readProfile(user_id: string) {
  const community_id = store.getState().community.community_id ?? '';
  try {
    return (await communityApi.getUserProfileDetails({ community_id, user_id })).data;
  } catch {
    throw new ProfileUnread();
  }
}

const withPresence = { ...firstPage, presence: true };

async function openById(client: ChatClient, id: string): Promise<Opened> {
  const [channel] = await client.queryChannels({ type: 'messaging', id, ...hiddenOrNot }, {}, withPresence);
  if (!channel) return { face: 'missing' };
  const otherUserID = otherMember(channel, client.user?.id)?.id;
  if (!otherUserID) return { face: 'conversation', channel };

  const [{ chatStatus }, profile] = await Promise.all([
    asPromise(accountApi.checkDirectChatStatus, { data: { otherUserID } }),
    readProfile(otherUserID),
  ]);
  if (chatStatus === 'free') return { face: 'conversation', channel, otherUserID, profile };
  return chatStatus === 'paid' ? { face: 'trial', otherUserID, profile } : { face: 'missing' };
}

async function findOrCreate(client: ChatClient, otherUserID: string) {
  const members = [client.user!.id, otherUserID];
  const found = await client.queryChannels({ distinct: true, members }, {}, withPresence);
  if (found.length === 1) return found[0]!;
  const created = await client.channel('messaging', { members }).watch();
  reportChange(['network']);
  return created;
}

export async function loadChat(kind: Kind, params: DirectChatParams): Promise<Opened> {
  const client = await connectedClient();
  if (kind.name !== 'direct') return openOffered(client, kind, params);
  const { channelID, userID } = params;
  if (channelID) return openById(client, channelID);
  if (!userID) return { face: 'missing' };
  const [channel, profile] = await Promise.all([findOrCreate(client, userID), readProfile(userID)]);
  return { face: 'conversation', channel, otherUserID: userID, profile };
}
