import type { Activity } from '@/api/records';

const files = ['video', 'document', 'audio', 'image'] as const;

export type CardKind = (typeof files)[number] | 'locked' | 'poll' | 'quiz' | 'text';

/** Which card renders a post; undefined for unknown types. In a list, a re-share's attachment type is ignored. */
export function cardKindOf(post: Activity, inList = false): CardKind | undefined {
  const type = post.activity_type;
  const attachment = post.attachment_type?.toLowerCase();
  if (type === 'LOCKED_MESSAGE') return 'locked';
  if (inList && post.is_reshare_activity) return 'text';
  const file = files.find((kind) => kind === attachment);
  if (file) return file;
  if (type === 'POLL') return 'poll';
  if (type === 'QNA') return 'quiz';
  if (type === 'QUESTION' || (type === 'POST' && attachment === 'text')) return 'text';
}
