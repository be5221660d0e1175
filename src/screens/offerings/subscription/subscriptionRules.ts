import type { SubscriptionExtendDetails } from '@/api/account/subscriptions';
import { formatTime, parseTime } from '@/lib/format/time';

/** What the page shows to a paying member. */
export function summaryOf({ currentSubObj, channelDetail }: SubscriptionExtendDetails, now: number) {
  const { _id, status, end_at } = currentSubObj ?? {};
  const end = formatTime(end_at, 'MMM D, YYYY');
  return {
    rows: [
      { label: 'Status', value: status?.replace(/(^|\s)\S/g, (first) => first.toUpperCase()) || '-' },
      end ? { label: 'Next bill date', value: end } : { label: 'Active till', value: '-' },
    ],
    canExtend: !!end && channelDetail.c_published_flag !== false,
    /** The id of a subscription that is still running. */
    stoppableID: parseTime(end_at)?.isAfter(now) ? _id : undefined,
  };
}
