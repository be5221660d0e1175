import type { ChatChannel } from '@/platform/chat/client';

/** With this many pinned messages or more, the channel state may be incomplete. */
const HELD = 10;

/** Channels that reached the limit: their state stays incomplete even after messages are unpinned. */
const overfull = new WeakSet<ChatChannel>();

export const holdsAllPinned = (channel: ChatChannel) =>
  channel.state.pinnedMessages.length < HELD && !overfull.has(channel);

/** Returns the pinned messages, most recently pinned first. */
export async function findPinned(channel: ChatChannel) {
  if (holdsAllPinned(channel)) return [...channel.state.pinnedMessages].reverse();
  overfull.add(channel);
  const { results } = await channel.search({ pinned: true });
  return results.map(({ message }) => message).sort((a, b) => (b.pinned_at ?? '').localeCompare(a.pinned_at ?? ''));
}
