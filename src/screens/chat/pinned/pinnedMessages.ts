import type { ChatChannel } from '@/platform/chat/client';

/** Of so many or more, a chat's state may lack some. */
const HELD = 10;

export const holdsAllPinned = ({ state }: ChatChannel) => state.pinnedMessages.length < HELD;

/** The one pinned last stands first. */
export async function findPinned(channel: ChatChannel) {
  if (holdsAllPinned(channel)) return [...channel.state.pinnedMessages].reverse();
  const { results } = await channel.search({ pinned: true });
  return results.map(({ message }) => message).sort((a, b) => (b.pinned_at ?? '').localeCompare(a.pinned_at ?? ''));
}
