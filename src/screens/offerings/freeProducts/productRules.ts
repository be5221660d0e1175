import type { LockedMessageRecord } from '@/api/account/lockedMessages';
import type { FreeProductRecord, FreeProductRequest } from '@/api/freeProducts';
import { problemAt } from '@/components/forms/problems';
import { formatDateTime } from '@/lib/format/time';
import { isBlank } from '@/lib/format/typedNumbers';

import { type Attachments, attachmentsOf, checkContent } from '../lockedMessages/attachments/attachmentRules';

type Product = Partial<FreeProductRecord>;

/** The product in the shape that the content card takes. */
export const cardItemOf = (product: Product): Partial<LockedMessageRecord> => ({
  creatorFirstName: product.creator_details?.name,
  creatorProfilePic: product.creator_details?.p_pic,
  created_at: formatDateTime(product.created_at),
  locked_message_text: product.locked_text,
  locked_message_image: product.locked_image,
  locked_message_video: product.locked_video,
  locked_message_audio: product.locked_audio,
  locked_message_file: product.locked_file,
});

export const linkOf = ({ url_prefix, ref_code }: Product) =>
  url_prefix && ref_code && `https://${url_prefix}${ref_code}`;

export const shareWords = ({ creator_details: creator, teaser_text = '' }: Product, appName: string) => ({
  title: `View ${creator?.name ? `${creator.name}'s` : ''} message on ${appName}`,
  message: teaser_text,
});

type ProductForm = Pick<FreeProductRequest, 'teaser_text' | 'teaser_image' | 'locked_text'> & {
  attachments: Attachments;
};

export const formOf = (product: Product = {}): ProductForm => ({
  teaser_text: product.teaser_text ?? '',
  teaser_image: product.teaser_image ?? null,
  locked_text: product.locked_text ?? null,
  attachments: attachmentsOf(cardItemOf(product)),
});

export const checkForm = ({ teaser_text, locked_text, attachments }: ProductForm) =>
  problemAt('teaser_text', isBlank(teaser_text) ? 'Please enter teaser text.' : undefined) ??
  problemAt('locked_text', checkContent(locked_text, attachments));

export const requestOf = ({ attachments, ...texts }: ProductForm): FreeProductRequest => ({
  ...texts,
  locked_image: attachments.image,
  locked_video: attachments.video,
  locked_file: attachments.file,
  locked_audio: attachments.audio,
});
