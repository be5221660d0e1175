import type { TestimonialAuthor, TestimonialDraft, UploadedMedia } from '@/api/community/testimonials';
import { firstProblem } from '@/components/forms/problems';
import { MB } from '@/lib/units';
import type { LocalFile } from '@/platform/types';

export type MediaKind = 'Image' | 'Video';

type FormatRules = { text?: { least: number; most: number }; media?: { kind: MediaKind; hint: string } };

const CAPTION = { least: 50, most: 150 };
const VIDEO = { kind: 'Video', hint: 'Use a video 9:16 or 16:9 ratio and size up to 10 MB ' } as const;

export type Format = 'Text' | 'Image' | 'Video' | 'Text + Image' | 'Text + Video';

export const formats: Record<Format, FormatRules> = {
  Text: { text: { least: 150, most: 250 } },
  Image: { media: { kind: 'Image', hint: 'Use an image in 4:2 ratio format and size up to 5mb' } },
  Video: { media: VIDEO },
  'Text + Image': {
    text: CAPTION,
    media: { kind: 'Image', hint: 'Use an image in 1:1 ratio format, and size up to 5mb' },
  },
  'Text + Video': { text: CAPTION, media: VIDEO },
};

/** For the name and the designation. */
export const NAME_LIMIT = 24;

/** Texts are kept as typed. */
export type Draft = TestimonialAuthor & { format: Format; text: string; media?: UploadedMedia; rating: number };

export const emptyDraft: Draft = { format: 'Text', name: '', designation: '', profile_pic: '', text: '', rating: 0 };

/** Drops the media and cuts the text to the format's limit, never in the middle of an emoji. */
export const withFormat = (draft: Draft, format: Format): Draft => ({
  ...draft,
  format,
  media: undefined,
  text: draft.text.slice(0, formats[format].text?.most ?? 0).replace(/[\uD800-\uDBFF]$/, ''),
});

/** Enables the preview and the send button. */
export function isComplete({ format, name, designation, text, media, rating }: Draft) {
  const needs = formats[format];
  const hasContent = (!needs.text || !!text.trim()) && (!needs.media || !!media);
  return hasContent && !!name.trim() && !!designation.trim() && rating >= 1;
}

/** iPhones type curly quotes. */
const straightQuotes = (text: string) => text.replace(/[‘’]/g, "'").replace(/[“”]/g, '"');

/** What still keeps a complete draft from being sent. */
export function problemOf({ format, name, text }: Draft) {
  const least = formats[format].text?.least ?? 0;
  return firstProblem<Draft>(
    // Allows printable ASCII except the backtick.
    [/[^ -_a-~]/.test(straightQuotes(name)) && 'name', 'You cant enter emojis in your username.'],
    [text.length < least && 'text', `Please enter a minimum of ${least} characters in testimonial text.`],
  );
}

export const requestOf = (draft: Draft, space_id: string | null | undefined): TestimonialDraft => ({
  space_id,
  spaces: [],
  media: draft.media ? [draft.media] : [],
  text: draft.text.trim(),
  rating: draft.rating,
  user: {
    name: straightQuotes(draft.name.trim()),
    designation: draft.designation.trim(),
    profile_pic: draft.profile_pic,
  },
});

export function sizeRefusal(kind: MediaKind, bytes: number) {
  if (kind === 'Image') return bytes > 5 * MB ? 'Image max size can be 5MB' : undefined;
  return bytes > 10 * MB ? 'Maximum 10MB size allowed!' : undefined;
}

const subtypes: Record<string, string> = { jpg: 'jpeg', mov: 'quicktime' };

/** Some pickers report only "image" or "video", or no type. An upload needs a whole MIME type. */
export function mimeTypeOf(kind: MediaKind, { type, name }: LocalFile) {
  if (type.includes('/')) return type;
  const extension = /\.(\w+)$/.exec(name)?.[1]?.toLowerCase() ?? (kind === 'Image' ? 'jpg' : 'mp4');
  return `${kind.toLowerCase()}/${subtypes[extension] ?? extension}`;
}

export const mediaEntryOf = (file: LocalFile, uploaded: { url: string; thumbnailUrl?: string }): UploadedMedia => ({
  url: uploaded.url,
  path: file.name,
  name: file.name,
  media_type: file.type,
  size: file.size,
  id: '',
  upload_state: 'uploaded',
  progress: 100,
  thumbnail_url: uploaded.thumbnailUrl ?? (file.type.startsWith('image') ? '' : undefined),
});
