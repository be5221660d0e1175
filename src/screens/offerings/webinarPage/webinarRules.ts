import type { CreatorProfile } from '@/api/account/channels';
import type { WebinarRecord, WebinarRecording } from '@/api/account/webinars';
import { isOnSale } from '@/features/selling/status';
import { formatDateTime } from '@/lib/format/time';
import { isFreeForPremium } from '@/state/community/rights';

export type Webinar = { record: WebinarRecord; creator?: CreatorProfile; recordings: WebinarRecording[] };

/** A later response never takes away the owner's or the buyer's layout. One without recordings keeps the old ones. */
export const webinarOf = (record: WebinarRecord, creator?: CreatorProfile, previous?: Webinar): Webinar => ({
  record: {
    ...record,
    isOwner: !!(record.isOwner || previous?.record.isOwner),
    isPurchased: !!(record.isPurchased || previous?.record.isPurchased),
  },
  creator,
  recordings: record.recording_obj?.video_data ?? previous?.recordings ?? [],
});

export const idOf = ({ id, _id }: WebinarRecord) => id || _id;

type Community = {
  is_master_subscription_enabled?: boolean;
  user_purchased_master_package?: boolean;
  package_url?: string;
};

export type Access = {
  role: 'owner' | 'buyer' | 'visitor';
  /** The webinar is sold only through the community's master subscription. */
  isGated: boolean;
  /** The viewer's package includes the webinar, so the ticket is free. */
  isIncluded: boolean;
  /** What the viewer can get. */
  offer?: 'ticket' | 'masterSubscription';
};

export function accessOf(record: WebinarRecord, community: Community): Access {
  const isGated = !!community.is_master_subscription_enabled && !record.ignore_from_master_subscription;
  const hasPackage = !!community.user_purchased_master_package;
  const hasTicket = record.isPurchased || (hasPackage && !!record.automation_data?.uniqueLink);
  const access: Access = {
    role: record.isOwner ? 'owner' : hasTicket ? 'buyer' : 'visitor',
    isGated,
    isIncluded: hasPackage && isFreeForPremium(record),
  };
  if (access.role !== 'visitor' || !isOnSale(record)) return access;
  if (hasPackage || !isGated) return { ...access, offer: 'ticket' };
  return community.package_url ? { ...access, offer: 'masterSubscription' } : access;
}

export const openEvent = ({ isOwner, isPurchased }: WebinarRecord) =>
  isOwner ? 'Webinar Open as Craetor' : isPurchased ? 'Webinar Open after purchase' : 'Webinar Open before purchase';

export function dateLine({ date, no_show_period }: WebinarRecord) {
  const start = formatDateTime(date);
  return start && !no_show_period ? `Webinar on ${start}` : undefined;
}

export function previewVideos({ title, introUrl, media_object, lessons = [] }: WebinarRecord) {
  const cover = media_object?.[0];
  const first = (introUrl?.type === 'intro_video' && introUrl.url) || (cover?.type === 'cover_video' && cover.url);
  return [{ title, videoUrl: first || '' }, ...lessons].filter((video) => video?.videoUrl);
}

/** The playlist from the pressed recording on. Every entry has the pressed one's title. */
export const recordingsFrom = (recordings: WebinarRecording[], index: number) =>
  recordings
    .slice(index)
    .filter((recording) => recording?.url)
    .map(({ url }) => ({ videoUrl: url, title: `Webinar ${index + 1}` }));

export const shareWords = ({ title = '' }: WebinarRecord) => ({
  title,
  message: `Use the link to view ${title || 'Webinar'} on Zove : \n`,
});
