import type { PostDraft } from '@/api/community/posts';
import type { Activity } from '@/api/records';
import { refOf } from '@/state/community/requests';

import { hashtagsOf, NO_MEDIA } from '../drafts';
import { MOST_PHOTOS } from './admission';
import { type Attachment, storedMedia } from './attachments';

type Values = { text: string; tags: PostDraft['tags']; files: Attachment[] };

/** Builds the request body. Includes only uploaded files, in preview order. */
export function postDraft({ text, tags, files }: Values): PostDraft {
  const media = storedMedia(files);
  const kind = media.length ? files[0]?.kind : undefined;
  return {
    activity_type: 'POST',
    attachment_type: kind ?? 'text',
    caption: text.trim(),
    hashtags: hashtagsOf(text) ?? [],
    tags,
    media: kind ? media : NO_MEDIA,
  };
}

export const isBlank = ({ attachment_type, caption }: PostDraft) => attachment_type === 'text' && !caption;

export const hasTooManyPhotos = ({ attachment_type, media }: PostDraft) =>
  attachment_type === 'image' && media.length > MOST_PHOTOS;

/** True while an upload is running, or if there are files and none was uploaded. */
export const waitsForFiles = (attachments: Attachment[]) =>
  attachments.some(({ status }) => status === 'uploading') ||
  (attachments.length > 0 && !storedMedia(attachments).length);

export const isLocked = (post: Activity | undefined) => post?.activity_type === 'LOCKED_MESSAGE';

/** Builds the update request. A locked message keeps its media, which hold its price and link. */
export const updateOf = (post: Activity, draft: PostDraft) => ({
  ...refOf(post),
  ...draft,
  hashtags: hashtagsOf(draft.caption),
  ...(isLocked(post) && {
    activity_type: 'LOCKED_MESSAGE' as const,
    attachment_type: post.attachment_type,
    media: post.media,
  }),
});
