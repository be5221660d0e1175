import type { AutomationGroupRecord } from '@/api/account/automationGroups';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';

export type WithStatus = Pick<AutomationGroupRecord, 'c_status' | 'c_published_flag'>;

export type Badge = { text: string; color: string };

type Stage = 'waiting' | 'rejected' | 'selling' | 'soldOut';

/** Undefined where the status and the published flag contradict each other. */
export function stageOf({ c_status, c_published_flag }: WithStatus): Stage | undefined {
  if (c_status === 'Rejected') return 'rejected';
  if (!c_published_flag) return c_status === 'CreatedByCreatorAndValidationByTeamZovePending' ? 'waiting' : undefined;
  if (c_status === 'PublishedAndSelling') return 'selling';
  return c_status === 'Completed' || c_status === 'CompletedByZove' ? 'soldOut' : undefined;
}

export const isOnSale = (record: WithStatus) => stageOf(record) === 'selling';

export const cardColors = { green: '#5DC46C', red: '#EC4E4E', purple: '#6A1B9A', orange: '#DC9452' } as const;

const onPage: Record<Stage, Badge> = {
  waiting: { text: 'Waiting to publish', color: themeColors.primary_color },
  rejected: { text: 'Rejected', color: palette.danger },
  selling: { text: 'Selling', color: palette.offerGreen },
  soldOut: { text: 'Sold out', color: palette.offerGreen },
};

const onCard: Record<Stage, Badge> = {
  waiting: { ...onPage.waiting, color: cardColors.purple },
  rejected: { ...onPage.rejected, color: cardColors.red },
  selling: { ...onPage.selling, color: cardColors.green },
  soldOut: { text: ' Sold out', color: cardColors.orange },
};

export function statusBadge(record: WithStatus, place: 'groupPage' | 'webinarPage' | 'card') {
  // A webinar that the platform ended is sold out even if it is unpublished.
  const stage = place === 'webinarPage' && record.c_status === 'CompletedByZove' ? 'soldOut' : stageOf(record);
  return stage && (place === 'card' ? onCard : onPage)[stage];
}
