import type { CourseUpload } from '@/api/account/courses';
import type {
  LockedAttachment,
  LockedAudio,
  LockedFile,
  LockedImage,
  LockedMessageRecord,
  LockedVideo,
  UploadedDocument,
} from '@/api/account/lockedMessages';
import { isBlank } from '@/lib/format/typedNumbers';
import type { LocalFile } from '@/platform/types';

export type Attachments = { image: LockedImage[]; video: LockedVideo[]; audio: LockedAudio[]; file: LockedFile[] };
export type Kind = keyof Attachments;
export type PickedKind = Exclude<Kind, 'audio'>;

/** An update of the lists. Uploads take time, so it is applied to whatever the lists are by then. */
export type Change = (lists: Attachments) => Attachments;

const listOf = <Entry>(list: Entry[] | undefined) => (Array.isArray(list) ? list.filter(Boolean) : []);

export const attachmentsOf = (record: Partial<LockedMessageRecord>): Attachments => ({
  image: listOf(record.locked_message_image),
  video: listOf(record.locked_message_video),
  audio: listOf(record.locked_message_audio),
  file: listOf(record.locked_message_file),
});

export const hasAttachments = (lists: Attachments) => Object.values(lists).some((list) => list.length > 0);

export const checkContent = (text: string | null, lists: Attachments) =>
  isBlank(text) && !hasAttachments(lists) ? 'Please add locked message or image/video/file/audio!' : undefined;

/** A React key. An entry's id alone won't do: ids repeat after a removal. */
export const keyOf = (entry: LockedAttachment) => JSON.stringify(entry);

const add =
  <K extends Kind>(kind: K, entryWith: (id: number) => Attachments[K][number]): Change =>
  (lists) => ({ ...lists, [kind]: [...lists[kind], entryWith(lists[kind].length + 1)] });

export const remove =
  (kind: Kind, index: number): Change =>
  (lists) => ({ ...lists, [kind]: lists[kind].filter((_, at) => at !== index) });

const RANDOM_PREFIX = 20;

export const addImage = (url: string) => add('image', (imgid) => ({ url, imgid }));

export const addVideo = ({ videourl, imageUrl, duration }: CourseUpload) =>
  add('video', (videoid) => ({ url: videourl, imageurl: imageUrl, duration, videoid }));

export const addAudio = (url: string, duration?: number) => add('audio', (audioid) => ({ url, audioid, duration }));

export const addFile = ({ url, parseUrlOnFrontEnd }: UploadedDocument) =>
  add('file', (fileid) => ({
    url,
    fileid,
    fileName: parseUrlOnFrontEnd ? url.slice(url.lastIndexOf('/') + 1 + RANDOM_PREFIX) : '',
  }));

/** The stored name was cut from a URL, so it may be percent-encoded. */
export function shownFileName({ fileName = '' }: LockedFile) {
  try {
    return decodeURIComponent(fileName);
  } catch {
    return fileName;
  }
}

const MAX_BYTES = 1_048_576_000;

const TOO_LARGE = {
  image: 'Maximum 1GB file you can upload',
  video: 'Maximum 1GB video file allowed!',
  file: 'Maximum 1GB size allowed!',
};

/** HEIC images pass because they are converted to JPEG before the upload. A file of unknown size passes too. */
export function checkPicked(kind: PickedKind, { type, size = 0 }: Pick<LocalFile, 'type' | 'size'>, isIoS: boolean) {
  if (kind === 'image' && !/^image\/(png|jpe?g|hei[cf])$/.test(type)) return 'Only PNG, JPEG, JPG allowed';
  return size > MAX_BYTES && !(kind === 'video' && isIoS) ? TOO_LARGE[kind] : undefined;
}
