import { MB } from '@/lib/units';
import type { Attachment, UploadConfig } from '@/platform/chat/client';
import type { LocalFile, PickedFile } from '@/platform/types';

export const MOST_FILES = 10;
const MOST_MB = 100;

export const TOO_MANY = 'Maximum number of files reached';
export const TOO_LARGE = `Maximum file size upload limit reached. Please upload a file below ${MOST_MB} MB.`;

export type Upload = {
  id: string;
  /** "image": from the photo library or the camera. "file": from the file picker. */
  source: 'image' | 'file';
  file: LocalFile & Partial<PickedFile>;
  state: 'UPLOADING' | 'UPLOADED' | 'UPLOAD_FAILED' | 'NOT_SUPPORTED';
  /** From 0 to 1. */
  progress: number;
  url?: string;
  thumb_url?: string;
};

/** Failed uploads don't count towards the limit. */
export const numberOfUploads = (uploads: Upload[]) => uploads.filter(({ state }) => state !== 'UPLOAD_FAILED').length;

/** True if there is something to send and no upload is still running. */
export const isValidMessage = (text: string, uploads: Upload[]) =>
  uploads.every(({ state }) => state !== 'UPLOADING') && (!!text || uploads.some(({ state }) => state === 'UPLOADED'));

export const areTooLarge = (files: LocalFile[]) => files.reduce((sum, { size = 0 }) => sum + size, 0) > MOST_MB * MB;

export function isBlocked({ name, type }: LocalFile, config: Partial<UploadConfig> = {}) {
  const { blocked_file_extensions = [], blocked_mime_types = [] } = config;
  return (
    blocked_mime_types.includes(type) ||
    [...blocked_file_extensions, ...blocked_mime_types].some((blocked) => name.includes(blocked))
  );
}

export const stateAfter = (error: unknown): Upload['state'] =>
  error instanceof Error && /File (extension \.\w{2,4}|type \S+) is not supported/.test(error.message)
    ? 'NOT_SUPPORTED'
    : 'UPLOAD_FAILED';

export function typeOf({ source, file }: Upload) {
  if (source === 'image') return 'image';
  return (['image', 'audio', 'video'] as const).find((type) => file.type.startsWith(`${type}/`)) ?? 'file';
}

function attachmentOf(upload: Upload): Attachment {
  const { file, url, thumb_url } = upload;
  const type = typeOf(upload);
  const common = { type, mime_type: file.type || undefined };
  if (type === 'image') {
    return { ...common, image_url: url, fallback: file.name, original_width: file.width, original_height: file.height };
  }
  return { ...common, asset_url: url, title: file.name, file_size: file.size, duration: file.seconds, thumb_url };
}

/** Attachments for the finished uploads: pictures first, then files. */
export const attachmentsOf = (uploads: Upload[]) =>
  (['image', 'file'] as const).flatMap((source) =>
    uploads.filter((upload) => upload.source === source && upload.state === 'UPLOADED').map(attachmentOf),
  );
