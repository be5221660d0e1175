import type { Activity } from '@/api/records';
import { formatTime } from '@/lib/format/time';
import { fullName, truncate } from '@/lib/format/words';

const kindPills: Partial<Record<string, string>> = { QUESTION: 'Question', POLL: 'Poll', QNA: 'Quiz' };

/** Pill labels: the post's type, if it is a special one, and its first tag. */
export function pillsOf({ activity_type, tags }: Activity) {
  const tag = tags?.[0];
  return [kindPills[activity_type], typeof tag === 'string' ? tag : tag?.label].filter((text) => !!text);
}

/** Truncates a long name to leave room for the member's label. */
export function shownName({ user_details }: Activity, inCompanyMode: boolean) {
  const name = fullName(user_details ?? {});
  const label = user_details?.label;
  if (inCompanyMode) return label ? truncate(name, 25, 24) : name;
  return typeof label === 'string' && [...name].length + label.length > 30 ? truncate(name, 25) : name;
}

/** Time of the last edit, falling back to the creation time. */
export const postTime = ({ updated_at, created_at }: Activity) =>
  formatTime(updated_at || created_at, 'MMM D, hh:mm a');
