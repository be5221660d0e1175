import type { CreatorProfile } from '@/api/account/channels';
import type { WebinarRecord, WebinarRecording } from '@/api/account/webinars';
import { formatDateTime } from '@/lib/format/time';
import { accessTo, isCovered } from '@/state/community/access';
import type { CommunityMetadata } from '@/state/slices/communityMetadata';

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

export function viewerOf(record: WebinarRecord, community: CommunityMetadata) {
  const { user_purchased_master_package: isPremium, is_master_subscription_enabled: isBundled } = community;
  const hasTicket = record.isPurchased || (isPremium && !!record.automation_data?.uniqueLink);
  const role = record.isOwner ? 'owner' : hasTicket ? 'buyer' : 'visitor';
  const { state, ignore_from_master_subscription, fees } = record;
  const offering = { state, ignore_from_master_subscription, is_free: fees === 0, isHeld: role !== 'visitor' };
  return {
    role,
    access: accessTo(offering, community, isBundled),
    /** The webinar is part of the membership, whoever looks at it. */
    isGated: isCovered(offering, isBundled),
  } as const;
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
