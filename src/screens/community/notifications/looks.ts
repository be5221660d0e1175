import type { NotificationItem } from '@/api/community/notifications';
import type { IconName } from '@/components/icons';
import { palette } from '@/config/palette';
import { parseTime } from '@/lib/format/time';

type Badge = { icon: IconName; color: string };

const badges = new Map<string | undefined, Badge>([
  ['reacted', { icon: 'heart', color: palette.liked }],
  ['commented', { icon: 'chatbubble', color: palette.lightBlue }],
  ['reshared', { icon: 'repeat', color: palette.forestGreen }],
  ['aggregated', { icon: 'people', color: palette.darkOrchid }],
]);

/** The icon for a notification's action, shown as a badge on the avatar. */
export const badgeOf = (action: NotificationItem['action']): Badge | undefined =>
  badges.get(action?.type) ?? (action?.type?.includes('report') ? { icon: 'flag', color: palette.danger } : undefined);

/** The notification's thumbnail: an icon for the attachment's type, otherwise its picture. */
export function attachmentOf({ type = '', icon }: Partial<NonNullable<NotificationItem['activity_attachment']>> = {}): {
  sign?: IconName;
  picture?: string;
} {
  if (type === 'text') return {};
  if (/^qna$/i.test(type)) return { sign: 'help-circle-outline' };
  if (/^poll$/i.test(type)) return { sign: 'stats-chart-outline' };
  if (type === 'LOCKED_MESSAGE') return { sign: 'lock-closed-outline' };
  if (type === 'audio') return { sign: 'musical-notes-outline' };
  if (type === 'document') return { sign: 'document-text-outline' };
  return { picture: icon };
}

export function timeText(updatedAt: string | undefined, now = Date.now()) {
  const time = parseTime(updatedAt);
  if (!time) return '';
  return now - time.valueOf() <= 1000 ? 'Just Now' : time.format('MMM D, hh:mm A');
}
