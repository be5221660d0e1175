import type { ReportedComment, ReportedPost } from '@/api/community/reports';
import type { InSpace } from '@/api/row';
import type { Confirmation } from '@/components/dialogs/useConfirm';
import { palette } from '@/config/palette';
import { spaceApi } from '@/state/community/requests';

import { BLOCK_NOTE } from '../actions/moderation';

export type Report = ReportedPost | ReportedComment;
export type Verdict = 'keep' | 'remove' | 'block';

export const QUEUES = {
  POST: { title: 'Reported Posts', noun: 'Post', empty: 'No Posts Reported', removing: 'the post', threshold: 1 },
  COMMENT: {
    title: 'Reported Comments',
    noun: 'Comment',
    empty: 'No Comments Reported',
    removing: 'this comment',
    threshold: 0.5,
  },
} as const;

export type QueueKind = keyof typeof QUEUES;

export const isOnComment = (report: Report): report is ReportedComment => 'reaction_id' in report;

export const queueOf = (report: Report) => QUEUES[isOnComment(report) ? 'COMMENT' : 'POST'];

export const reportId = (report: Report) => (isOnComment(report) ? report.reaction_id : report.activity_id);

/** The reported post or comment, unless it was deleted. */
export const subjectOf = (report: Report) => (isOnComment(report) ? report.reaction : report.activity?.activity_data);

export const attachmentLine = ({ media_count, attachment_type }: Partial<NonNullable<ReportedComment['activity']>>) =>
  ['Attachment:', media_count, attachment_type?.toLowerCase(), 'attached'].filter(Boolean).join(' ');

export function textsOf(report: Report, verdict: Verdict): { ask?: Confirmation; success: string } {
  const subject = subjectOf(report);
  if (!subject) return { success: 'Report cleared' };
  const { noun, removing } = queueOf(report);
  const item = noun.toLowerCase();
  const name = subject.user_details?.first_name ?? '';
  return {
    keep: {
      ask: {
        title: `Are you sure you want to keep this ${item} in feed?`,
        text: `This ${item} will be visible to all members in the community`,
        button: 'Keep',
      },
      success: `Kept ${name}'s ${item}`,
    },
    remove: {
      ask: {
        title: `Are you sure you want to remove ${removing}?`,
        text: `This ${item} will be removed from the feed`,
        button: 'Remove',
        color: palette.red,
      },
      success: `Removed ${name}'s ${item}`,
    },
    block: {
      ask: {
        title: `Are you sure you want to block ${name} from your community?`,
        text: BLOCK_NOTE,
        button: 'Block',
        color: palette.red,
      },
      success: `${name} Blocked successfully`,
    },
  }[verdict];
}

export function sendVerdict(report: Report, verdict: Verdict, scope: InSpace) {
  const { activity_id } = report;
  if (verdict === 'block') {
    const { user_id = '' } = subjectOf(report) ?? {};
    return spaceApi('blockUser')({ ...scope, user_id, ...(!isOnComment(report) && { to_delete: { activity_id } }) });
  }
  return isOnComment(report)
    ? spaceApi(`${verdict}ReportedComment`)({
        ...scope,
        activity_id,
        reported_type: 'COMMENT',
        reaction_id: report.reaction_id,
      })
    : spaceApi(`${verdict}ReportedPost`)({ ...scope, activity_id, reported_type: 'POST' });
}
