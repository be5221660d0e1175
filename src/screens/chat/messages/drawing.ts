// Rules for rendering a message.
import { letterColors } from '@/components/avatars/letterColors';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';
import type { Kind } from '@/features/chats/kinds';
import { clamp } from '@/lib/clamp';
import type { Attachment, ChatUser, Message } from '@/platform/chat/client';

type Flags = Pick<Message, 'type' | 'payperviewFlag' | 'systembroadcastmessage'>;

/** A notice hides its sender, so members can't send one: `isOfficial` says that the sender speaks for the community. */
export function drawnAs({ type, payperviewFlag, systembroadcastmessage }: Flags, isOfficial: boolean) {
  if (type === 'deleted') return 'nothing';
  if (payperviewFlag) return 'locked';
  return type === 'system' || (systembroadcastmessage && isOfficial) ? 'notice' : 'bubble';
}

export const hasFailed = ({ status, type }: Message) => status === 'failed' || type === 'error';

export const linkOf = ({ title_link, og_scrape_url }: Attachment) => title_link || og_scrape_url;

export const pictureOf = ({ type, image_url, thumb_url, asset_url }: Attachment) =>
  type === 'video' ? thumb_url : image_url || thumb_url || asset_url;

const attachmentKinds = ['image', 'video', 'file', 'audio', 'giphy', 'voice-message', 'poll'] as const;

/** Undefined for unsupported types. Link previews are detected by URL, as their `type` is that of the target. */
export function kindOfAttachment(attachment: Attachment) {
  if (attachment.type !== 'giphy' && linkOf(attachment)) return 'link';
  return attachmentKinds.find((kind) => kind === attachment.type);
}

/**
 * Groups attachments by the block that renders them. Videos go first: the gallery's overflow opens a viewer that only
 * shows pictures.
 */
export function blocksOf(attachments: Attachment[]) {
  const of = (...kinds: ReturnType<typeof kindOfAttachment>[]) =>
    attachments.filter((attachment) => kinds.includes(kindOfAttachment(attachment)));
  return {
    gallery: [...of('video'), ...of('image')],
    files: of('file', 'audio'),
    others: of('link', 'giphy', 'voice-message', 'poll'),
  };
}

const EMOJI = /\p{Extended_Pictographic}|\p{Regional_Indicator}|[\d#*]\uFE0F?\u20E3/gu;
/** Whitespace, joiners and modifiers that can appear between or within emojis. */
const FILLING = /\s|\u200D|\uFE0F|\p{Emoji_Modifier}|[\u{E0020}-\u{E007F}]/gu;

/** Emoji-only messages render large and without a bubble. */
export function isOnlyEmojis({ text, attachments, quoted_message }: Message) {
  if (quoted_message || attachments.length || !text.trim()) return false;
  return !text.replace(EMOJI, '').replace(FILLING, '');
}

/** Computed from metadata, before the picture loads. Very tall or wide pictures are cropped. */
export function pictureHeight({ type, original_width, original_height }: Attachment, width: number) {
  const usual = type === 'video' ? 9 / 16 : 3 / 4;
  const shape = original_width && original_height ? original_height / original_width : usual;
  return Math.round(width * clamp(shape, 1 / 2, 4 / 3));
}

export const isReadByOthers = (read: Record<string, string>, { user, created_at }: Message) =>
  Object.entries(read).some(([id, time]) => id !== user.id && Date.parse(time) >= Date.parse(created_at));

const colorOfName = (name = '') => letterColors[name.charAt(0).toLowerCase()] ?? themeColors.primary_color;

type Place = {
  kind: Kind['name'];
  isOwn: boolean;
  /** The sender is on the community's team in a support group. */
  isSupportTeam: boolean;
  appName?: string;
  chatName?: string;
  creatorId?: string;
};

/** The name shown above a message, its colour, and whose profile it opens. */
export function nameLineOf(sender: ChatUser, { kind, isOwn, isSupportTeam, appName, chatName, creatorId }: Place) {
  if (kind === 'group' && isSupportTeam) return { text: appName, color: themeColors.primary_color };
  if (isOwn) return undefined;
  if (kind === 'channel') return { text: chatName, color: colorOfName(sender.name), userID: creatorId };
  const color = kind === 'direct' ? palette.primary : colorOfName(sender.name);
  return { text: sender.name, color, userID: sender.id };
}

/** "PDF · 1.2 MB". Unknown parts are omitted. */
export function fileDetailsOf({ title = '', file_size: bytes }: Attachment) {
  const ending = /\.(\w{1,5})$/.exec(title)?.[1]?.toUpperCase();
  const kilobytes = Math.ceil((bytes ?? 0) / 1024);
  const size = kilobytes < 1024 ? `${kilobytes} KB` : `${(kilobytes / 1024).toFixed(1)} MB`;
  return [ending, bytes && size].filter(Boolean).join(' · ');
}
