// A vote is a reaction named after its option.
import type { Message, VotingOption } from '@/platform/chat/client';
import { tokenStorage } from '@/platform/tokenStorage';

const isVote = (type: string) => type.startsWith('option');

export const ownVoteOf = ({ own_reactions }: Message) => own_reactions.find(({ type }) => isVote(type))?.type;

/** Whole per cents; the last option takes what the others leave. */
export function resultsOf(options: VotingOption[], counts: Message['reaction_counts']) {
  const total = Object.entries(counts).reduce((sum, [type, count]) => sum + (isVote(type) ? count : 0), 0);
  if (!total) return { total, shares: options.map(() => 0) };
  const shares = options.slice(0, -1).map(({ id }) => Math.round(((counts[id] ?? 0) * 100) / total));
  const rest = shares.reduce((left, share) => left - share, 100);
  return { total, shares: [...shares, Math.max(0, rest)] };
}

const KEY = 'votedPolls';

async function votedPolls(): Promise<unknown[]> {
  try {
    const { ids } = JSON.parse((await tokenStorage.fetchToken(KEY)) || '{}') as { ids?: unknown };
    return Array.isArray(ids) ? ids : [];
  } catch {
    return [];
  }
}

/** On this device; also where the vote was taken back. */
export const hasVoted = async (userId: string, messageId: string) =>
  (await votedPolls()).includes(`${userId}_${messageId}`);

let writing: Promise<unknown> = Promise.resolve();

/** One after the other, so that no entry is lost. */
export function rememberVote(userId: string, messageId: string) {
  writing = writing.then(async () =>
    tokenStorage.setToken(KEY, { ids: [...new Set([...(await votedPolls()), `${userId}_${messageId}`])] }),
  );
  return writing;
}
