import type { PostDraft } from '@/api/community/posts';
import type { Activity } from '@/api/records';

import { refOf } from '@/state/community/requests';
import { hashtagsOf, NO_MEDIA } from '../drafts';
import { MOST_PHOTOS } from './admission';
import { type Attachment, storedMedia } from './attachments';

/** Of the files it holds those that are stored, in the order of the preview. */
export function postDraft(text: string, tags: PostDraft['tags'], attachments: Attachment[]): PostDraft {
  const media = storedMedia(attachments);
  const kind = media.length ? attachments[0]?.kind : undefined;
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

/** Some file is on its way, or there are files and none of them arrived. */
export const waitsForFiles = (attachments: Attachment[]) =>
  attachments.some(({ status }) => status === 'uploading') ||
  (attachments.length > 0 && !storedMedia(attachments).length);

export const isLocked = (post: Activity | undefined) => post?.activity_type === 'LOCKED_MESSAGE';

/** The media of a locked message hold its price and link. */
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
