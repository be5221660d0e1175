// Actions on a whole chat. They resolve to whether the request succeeded; the caller shows the message.
import { accountApi, reportChange } from '@/api';
import { isPaidChat, isPaidType, kindOf, type OfferedKind } from '@/features/chats/kinds';
import { shareOfferingLink } from '@/features/selling/links';
import { createSignal, useSignal } from '@/lib/signal';
import type { ChatChannel } from '@/platform/chat/client';
import { getChatClient } from '@/state/chat/chatConnection';
import { useMutes } from '@/state/chat/chatHooks';

export const agreed = (request: Promise<unknown>) =>
  request.then(
    () => true,
    () => false,
  );

/** Tracks in CleverTap which chats notify the member. Fire and forget. */
function noteProperty({ id, type }: ChatChannel, hears: boolean) {
  const kind = kindOf(type);
  if (kind.name === 'direct') return;
  const call = hears ? accountApi.addClevertapProperty : accountApi.removeClevertapProperty;
  call({ channelID: id, type: kind.property[isPaidType(type) ? 'paid' : 'free'] }, () => {});
}

/** The latest pending mute change of each chat, by cid. */
const wishes = createSignal<Partial<Record<string, { muted: boolean; answer: Promise<boolean> }>>>({});

/** Updates `useMuted` optimistically. Requests for the same chat are sent in order. */
export async function setMuted(channel: ChatChannel, muted: boolean) {
  const { cid } = channel;
  const send = () => agreed(muted ? channel.mute() : channel.unmute());
  const wish = { muted, answer: wishes.get()[cid]?.answer.then(send) ?? send() };
  wishes.set({ ...wishes.get(), [cid]: wish });
  const worked = await wish.answer;
  if (wishes.get()[cid] === wish) wishes.set({ ...wishes.get(), [cid]: undefined });
  return worked;
}

export function useMuted(channel: ChatChannel | undefined) {
  const mutes = useMutes();
  const waiting = useSignal(wishes);
  return !!channel && (waiting[channel.cid]?.muted ?? mutes.includes(channel.cid));
}

export function muteChannel(channel: ChatChannel) {
  noteProperty(channel, false);
  return setMuted(channel, true);
}

export function unmuteChannel(channel: ChatChannel) {
  noteProperty(channel, true);
  return setMuted(channel, false);
}

export const MUTE_FAILED = 'Unable to update notification settings!';

/** Joins a free chat. Paid chats can only be joined through the checkout. */
export async function joinChat(channel: ChatChannel) {
  const own = getChatClient()?.user?.id;
  if (!own || isPaidType(channel.type) || isPaidChat(channel.data)) return false;
  const joined = await agreed(channel.addMembers([own]));
  if (joined) {
    noteProperty(channel, true);
    reportChange(['network']);
  }
  return joined;
}

export async function leaveChat(channel: ChatChannel) {
  const own = getChatClient()?.user?.id;
  const left = !!own && (await agreed(channel.removeMembers([own])));
  if (left) {
    const isPaid = isPaidType(channel.type);
    if (!isPaid) noteProperty(channel, false);
    reportChange(isPaid ? ['network', 'purchases'] : ['network']);
  }
  return left;
}

export const invitationTitle = (kind: OfferedKind, name: string | undefined) =>
  `Join ${name ? `${name} ` : ''}${kind.name} on Zove!`;

/** Shares the chat's own link, which has no affiliate code. */
export async function shareChat({ type, data }: ChatChannel) {
  const kind = kindOf(type);
  if (kind.name === 'direct') return;
  await shareOfferingLink(
    { c_url_prefix: data?.c_url, c_url_identifier: data?.c_url_idf },
    { title: invitationTitle(kind, data?.name), message: `Use the link to join the ${kind.name} on Zove:` },
  );
}
