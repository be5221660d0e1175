// A vote is stored as a reaction whose type is the option's id.
import { createSignal } from '@/lib/signal';
import type { Message, VotingOption } from '@/platform/chat/client';
import { queue } from '@/platform/queue';
import { tokenStorage } from '@/platform/tokenStorage';

const isVote = (type: string) => type.startsWith('option');

export const ownVoteOf = ({ own_reactions }: Message) => own_reactions.find(({ type }) => isVote(type))?.type;

/** Shares in whole percent; the last option gets the remainder, so that they add up to 100. */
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

/** Whether the member voted on this device and hasn't retracted the vote here. */
export const hasVoted = async (userId: string, messageId: string) =>
  (await votedPolls()).includes(`${userId}_${messageId}`);

const takeTurn = queue(1);

/** Increases after each write. */
export const votesRevision = createSignal(0);

/** Writes are serialized, so concurrent votes don't overwrite each other. */
const storeVote = (entry: string, isGiven: boolean) =>
  takeTurn(async () => {
    const others = (await votedPolls()).filter((other) => other !== entry);
    await tokenStorage.setToken(KEY, { ids: isGiven ? [...others, entry] : others });
    votesRevision.set(votesRevision.get() + 1);
  });

export const rememberVote = (userId: string, messageId: string) => storeVote(`${userId}_${messageId}`, true);

export const forgetVote = (userId: string, messageId: string) => storeVote(`${userId}_${messageId}`, false);
