import type { IntroMediaItem } from '@/api/community/communities';
import type { UploadedFileInfo } from '@/api/community/posts';
import { createUploader } from '@/components/pictures/uploader';
import { uploadFailure, uploadToCommunity } from '@/components/pictures/usePicture';
import { createSignal } from '@/lib/signal';
import type { LocalFile } from '@/platform/types';
import { showSnackbar } from '@/state/snackbar';

type Uploaded = UploadedFileInfo & { url: string };
export type IntroUploader = ReturnType<typeof createUploader<Uploaded>>;

export type IntroEntry = {
  id: number;
  shown: IntroMediaItem;
  /** What is saved. Missing until the file is uploaded. */
  record?: IntroMediaItem;
  uploader?: IntroUploader;
};

const MOST_OF_A_KIND = 5;
export const MOST_ENTRIES = 2 * MOST_OF_A_KIND;
const MOST_SECONDS = 60;

const SIZE_LIMITS = {
  library: {
    photo: { bytes: 10_000_000, text: 'Max photo size can be 10MB' },
    video: { bytes: 100_000_000, text: 'Max video size can be 100MB' },
  },
  camera: {
    photo: { bytes: 100_000_000, text: 'Max photo size can be 100MB' },
    video: { bytes: 1_000_000_000, text: 'Max video size can be 1GB' },
  },
};

export type Source = keyof typeof SIZE_LIMITS;

/** Works for both MIME types and intro media types. */
export const isVideo = ({ type }: { type: string }) => type.includes('video');

/** Returns why these files can't join the listed media, if they can't. */
export function refusalOf(listed: { type: string }[], files: Pick<LocalFile, 'type' | 'size'>[], source: Source) {
  const all = [...listed, ...files];
  const videos = all.filter(isVideo).length;
  if (!files.every(isVideo) && all.length - videos > MOST_OF_A_KIND) return 'Max 5 photos are allowed';
  if (files.some(isVideo) && videos > MOST_OF_A_KIND) return 'Max 5 videos are allowed';
  const limitOf = (file: { type: string }) => SIZE_LIMITS[source][isVideo(file) ? 'video' : 'photo'];
  const tooLarge = files.find((file) => (file.size ?? 0) > limitOf(file).bytes);
  return tooLarge && limitOf(tooLarge).text;
}

const placeholderOf = (file: LocalFile): IntroMediaItem =>
  isVideo(file)
    ? { type: 'cover_video', video_url: file.uri, local: true }
    : { type: 'cover_image', image_url: file.uri, local: true };

const recordOf = (file: LocalFile, { url, thumbnailUrl = '', duration = 0 }: Uploaded): IntroMediaItem =>
  isVideo(file)
    ? { type: 'cover_video', video_url: url, thumbnail_url: thumbnailUrl, duration, local_uri: file.uri }
    : { type: 'cover_image', image_url: url };

/**
 * The intro photos and videos of one editor, in the order shown. Each file uploads as soon as it is added. `onChange`
 * gets those that are uploaded.
 */
export function createIntroMedia(saved: IntroMediaItem[], onChange: (records: IntroMediaItem[]) => void) {
  let lastId = 0;
  let records = saved;
  const entriesOf = (items: IntroMediaItem[]) =>
    items.map((item): IntroEntry => ({ id: ++lastId, shown: item, record: item }));
  const entries = createSignal(entriesOf(saved));
  /** The text of the alert on show. */
  const alert = createSignal<string | undefined>(undefined);

  function set(next: IntroEntry[]) {
    entries.set(next);
    records = next.flatMap(({ record }) => record ?? []);
    onChange(records);
  }

  function remove({ id, uploader }: IntroEntry) {
    uploader?.cancel();
    set(entries.get().filter((entry) => entry.id !== id));
  }

  /** `prepare` returns the file to upload, such as a scaled copy. */
  function add<Picked extends LocalFile>(files: Picked[], prepare: (file: Picked) => LocalFile | Promise<LocalFile>) {
    let outstanding = files.length;
    const added = files.map((file) => {
      const entry = { id: ++lastId, shown: placeholderOf(file), uploader: createUploader<Uploaded>() };
      void entry.uploader.start({
        file: prepare(file),
        send: uploadToCommunity,
        failure: uploadFailure,
        onDone(uploaded) {
          const record = recordOf(file, uploaded);
          if ((record.duration ?? 0) > MOST_SECONDS) {
            remove(entry);
            return alert.set('Max Video duration can be 1 min');
          }
          const shown = { ...entry.shown, thumbnail_url: record.thumbnail_url };
          set(entries.get().map((other) => (other.id === entry.id ? { ...other, shown, record } : other)));
          if (--outstanding === 0) showSnackbar('Media Upload Successful');
        },
      });
      return entry;
    });
    set([...added, ...entries.get()]);
  }

  const cancelAll = () => entries.get().forEach(({ uploader }) => uploader?.cancel());

  /** Shows these records, unless they are its own. */
  function show(given: IntroMediaItem[]) {
    if (given === records) return;
    cancelAll();
    records = given;
    entries.set(entriesOf(given));
  }

  return { entries, alert, add, remove, show, cancelAll };
}

export type IntroMedia = ReturnType<typeof createIntroMedia>;
