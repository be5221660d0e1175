import type { ChatChannel } from '@/platform/chat/client';

/** Of so many or more, a chat's state may lack some. */
const HELD = 10;

/** What their state lacks stays missing when others are unpinned. */
const overfull = new WeakSet<ChatChannel>();

export const holdsAllPinned = (channel: ChatChannel) =>
  channel.state.pinnedMessages.length < HELD && !overfull.has(channel);

/** The one pinned last stands first. */
export async function findPinned(channel: ChatChannel) {
  if (holdsAllPinned(channel)) return [...channel.state.pinnedMessages].reverse();
  overfull.add(channel);
  const { results } = await channel.search({ pinned: true });
  return results.map(({ message }) => message).sort((a, b) => (b.pinned_at ?? '').localeCompare(a.pinned_at ?? ''));
}
