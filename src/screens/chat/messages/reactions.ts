import type { Message } from '@/platform/chat/client';

export const supportedReactions = [
  { type: 'like', icon: '👍', name: 'Like' },
  { type: 'love', icon: '❤️', name: 'Love' },
  { type: 'haha', icon: '😂', name: 'Haha' },
  { type: 'wow', icon: '😮', name: 'Wow' },
  { type: 'sad', icon: '😢', name: 'Sad' },
  { type: 'clap', icon: '👏', name: 'Clap' },
];

export const hasReacted = ({ own_reactions }: Message, type: string) => own_reactions.some((own) => own.type === type);

/** Reaction chips, ordered by `latest_reactions`; older reaction types follow. */
export function chipsOf(message: Message) {
  const types = new Set([...message.latest_reactions, ...supportedReactions].map(({ type }) => type));
  return [...types].flatMap((type) => {
    const reaction = supportedReactions.find((known) => known.type === type);
    const count = message.reaction_counts[type] ?? 0;
    return reaction && count > 0 ? [{ ...reaction, count, isOwnReaction: hasReacted(message, type) }] : [];
  });
}

/** Returns the message with the viewer's reaction added or removed. */
export function withReaction(message: Message, user_id: string, type: string, isGiven: boolean): Message {
  if (hasReacted(message, type) === isGiven) return message;
  const change = (reactions: Message['own_reactions']) =>
    isGiven
      ? [{ type, user_id }, ...reactions]
      : reactions.filter((one) => one.type !== type || one.user_id !== user_id);
  const { [type]: before = 0, ...otherCounts } = message.reaction_counts;
  const count = before + (isGiven ? 1 : -1);
  return {
    ...message,
    own_reactions: change(message.own_reactions),
    latest_reactions: change(message.latest_reactions),
    reaction_counts: count > 0 ? { ...otherCounts, [type]: count } : otherCounts,
  };
}
