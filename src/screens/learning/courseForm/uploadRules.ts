const UNITS = ['Bytes', 'KB', 'MB', 'GB', 'TB'];

export function bytesToSize(bytes: number) {
  if (bytes < 1) return '0 Byte';
  const unit = Math.min(UNITS.length - 1, Math.floor(Math.log2(bytes) / 10));
  return `${Math.round(bytes / 1024 ** unit)} ${UNITS[unit]}`;
}

const MAX_BYTES = 1024 ** 3;

/** iOS sends files of any size. */
export const sizeRefusal = (size = 0, isIoS = false) =>
  !isIoS && size > MAX_BYTES ? 'Maximum 1GB size allowed!' : undefined;

/** The name and type to send. Only a new course adds a missing extension. */
export function namedForUpload({ name, type }: { name: string; type: string }, addsExtension: boolean) {
  const given = name || 'file.mp4';
  return { name: addsExtension && !given.includes('.') ? `${given}.mp4` : given, type: type || 'video/mp4' };
}

export const DOCUMENT_TYPES = [
  'image/*',
  'audio/*',
  'text/plain',
  'text/csv',
  'text/comma-separated-values',
  'application/pdf',
  'application/msword',
  'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
  'application/vnd.ms-powerpoint',
  'application/vnd.openxmlformats-officedocument.presentationml.presentation',
  'application/vnd.ms-excel',
  'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
];
