import type { AttachmentKind, MediaUploadLimits } from '@/api/community/posts';
import { convertToLocalString } from '@/lib/format/numbers';
import { MB } from '@/lib/units';

import type { Picked } from './attachments';
import type { Mode } from './modes';

export const MOST_PHOTOS = 25;

export type Offer = { kind: Exclude<AttachmentKind, 'audio'>; source: 'recent' | 'library'; files: Picked[] };

/** `keptCount`: how many of its existing files an edited post still has. Unknown limits are not enforced. */
type Rules = { mode: Mode; limits: MediaUploadLimits | undefined; keptCount: number };

/** Returns the accepted files and an alert about the others. No `files` means the whole selection is rejected. */
export function admit(
  { kind, source, files }: Offer,
  { mode, limits, keptCount }: Rules,
): { files?: Picked[]; alert?: string } {
  const limit = limits?.[`${kind}_limit_mb`];
  const mayReachLimit = kind === 'video' || source === 'recent';
  const fitting = files.filter(({ size = 0 }) => !limit || size < limit * MB || (mayReachLimit && size === limit * MB));
  const alert = fitting.length < files.length ? `Max ${kind} size is ${convertToLocalString(limit)} MB` : undefined;

  if (kind === 'image' && files.length + keptCount > MOST_PHOTOS) return { alert: mode.tooManyPhotos };
  if (kind === 'video') {
    if (alert) return { alert };
    const { longestVideo } = mode;
    if (longestVideo && (files[0]?.seconds ?? 0) > longestVideo.seconds) return { alert: longestVideo.refusal };
  }
  return { files: fitting, alert };
}

/** Returns an error message if the selected recent items can't go into one post. */
export function mixRefusal(marked: { isVideo: boolean }[]) {
  const videos = marked.filter(({ isVideo }) => isVideo).length;
  if (videos && videos < marked.length) return 'Please select either photos or one video';
  return videos > 1 ? 'Please select any one video only' : undefined;
}
