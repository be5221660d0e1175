import { hiddenOrNot } from '@/platform/chat/common';
import { withoutGaps } from '@/platform/dictation';
import { connectedClient } from '@/state/chat/chatConnection';

/** Searches one chat for messages with a word that starts with `text`, newest first. */
export async function searchMessages(channelID: string, text: string, limit: number) {
  const client = await connectedClient();
  const { results } = await client.search(
    { id: { $in: [channelID] }, ...hiddenOrNot },
    { text: { $autocomplete: withoutGaps(text).trim() } },
    { limit, sort: { created_at: -1 } },
  );
  return results.map(({ message }) => message);
}

export const NOTHING_FOUND = 'No message found with this text. Please try again with different query.';
