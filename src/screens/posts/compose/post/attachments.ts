import { type ApiResult, communityApi } from '@/api';
import type { AttachmentKind, UploadedFileInfo, UploadQuery, UploadReply } from '@/api/community/posts';
import type { Activity, PostMedia } from '@/api/records';
import { transfers } from '@/api/transfers';
import { fileForm } from '@/platform/fileForm';
import type { LocalFile, PickedFile } from '@/platform/types';
import { showSnackbar } from '@/state/snackbar';
import { store } from '@/state/store';

import type { Mode } from './modes';

/** Sort order of the attachments, in the preview and in the post. */
const SOURCES = ['kept', 'recent', 'library', 'camera'] as const;
const KINDS: AttachmentKind[] = ['image', 'video', 'document', 'audio'];

export type Source = (typeof SOURCES)[number];
export type Picked = LocalFile & Partial<PickedFile>;

export type Attachment = {
  id: string;
  kind: AttachmentKind;
  source: Source;
  status: 'uploading' | 'failed' | 'stored';
  /** Undefined for the existing media of an edited post. */
  file?: Picked;
  /** Set once the file is uploaded. */
  media?: PostMedia;
  /** Id shared by files that were picked together. */
  pick?: string;
};

let count = 0;
/** Also differs from those of an earlier run of the app, which a kept post can have. */
const newId = () => `attachment-${Date.now()}-${++count}`;

/** A post's existing attachments, with the same ids each time. The single media item of a text post is not one. */
export function keptOf(post: Activity | undefined): Attachment[] {
  const kind = KINDS.find((candidate) => candidate === post?.attachment_type?.toLowerCase());
  if (!kind || post?.activity_type !== 'POST') return [];
  const files = post.media?.filter(({ url }) => url) ?? [];
  return files.map((media, index) => ({ id: `kept-${index}`, kind, source: 'kept', status: 'stored', media }));
}

/** A post takes only one kind of attachment, and at most one video or voice note. */
export const canAdd = (kind: AttachmentKind, [first]: Attachment[]) =>
  !first || (first.kind === kind && (kind === 'image' || kind === 'document'));

export const storedMedia = (attachments: Attachment[]) => attachments.flatMap(({ media }) => media ?? []);

function mediaOf({ kind, source }: Attachment, file: Picked, info: UploadedFileInfo): PostMedia {
  return {
    text: '',
    url: info.url || info.videoUrl,
    media_type: file.type,
    thumbnail_url: info.thumbnailUrl,
    duration: info.duration || (kind === 'audio' && file.seconds) || 0,
    ...((kind === 'document' || kind === 'audio') && { name: file.name }),
    ...(kind === 'document' && { size: file.size }),
    localUrl: file.uri,
    metadata: {
      ...(source === 'camera' && { height: file.height, width: file.width }),
      ...(!!info.aspect_ratio && { aspect_ratio: Number(info.aspect_ratio).toFixed(2) }),
    },
  };
}

async function send(query: UploadQuery, file: Picked, signal: AbortSignal) {
  const form = await fileForm(file);
  transfers.set(form, { signal, onUploadProgress() {} });
  return new Promise<ApiResult<UploadReply>>((done) =>
    communityApi.uploadFiles(query, form, () => {}, undefined, done),
  );
}

type List = { get: () => Attachment[]; set: (list: Attachment[]) => void };

/** Changes the attachments of one composer. Each file is uploaded as soon as it is added. */
export function createAttachments(mode: Mode, list: List) {
  let isOpen = true;
  const running = new Map<string, AbortController>();

  const find = (id: string) => list.get().find((attachment) => attachment.id === id);
  const change = (id: string, fields: Partial<Attachment>) =>
    list.set(list.get().map((attachment) => (attachment.id === id ? { ...attachment, ...fields } : attachment)));

  function remove(id: string) {
    running.get(id)?.abort();
    list.set(list.get().filter((attachment) => attachment.id !== id));
  }

  async function upload(attachment: Attachment) {
    const { id, file, source, pick } = attachment;
    // The phone has deleted it meanwhile.
    if (!file) return remove(id);
    const query: UploadQuery = { community_id: store.getState().community.community_id ?? '' };
    if (mode.sendsOrientation && source === 'camera' && file.width && file.height) {
      query.orientation = file.height > file.width ? 'portrait' : 'landscape';
    }
    const controller = new AbortController();
    running.set(id, controller);
    const reply = await send(query, file, controller.signal).catch(() => undefined);
    running.delete(id);
    if (!isOpen || !find(id)) return;

    const info = reply?.status === 200 ? reply.data?.data : undefined;
    if (!info?.url && !info?.videoUrl) {
      change(id, { status: 'failed' });
      return showSnackbar(reply?.status === 500 ? mode.uploadFailed : mode.uploadError);
    }
    change(id, { status: 'stored', media: mediaOf(attachment, file, info) });
    if (list.get().every((other) => other.pick !== pick || other.status === 'stored')) showSnackbar(mode.uploaded);
  }

  /** Uploads what waits for it, also in a post that was kept while it uploaded. */
  function uploadAll() {
    const waiting = list.get().filter(({ id, status }) => status === 'uploading' && !running.has(id));
    for (const attachment of waiting) void upload(attachment);
  }

  return {
    list,
    uploadAll,

    add(kind: AttachmentKind, source: Source, files: Picked[]) {
      if (!isOpen) return;
      const pick = newId();
      // Without a browser's `File`, which can't be stored with the post.
      const added = files.map(({ file: _, ...file }): Attachment => ({
        id: newId(),
        kind,
        source,
        status: 'uploading',
        file,
        pick,
      }));
      const all = [...list.get(), ...added];
      list.set(SOURCES.flatMap((from) => all.filter((attachment) => attachment.source === from)));
      uploadAll();
    },

    retry(id: string) {
      const attachment = find(id);
      if (attachment?.status !== 'failed') return;
      change(id, { status: 'uploading' });
      uploadAll();
    },

    remove,

    /** Call on mount. Returns the cleanup function, after which new files and upload responses are ignored. */
    open() {
      isOpen = true;
      return () => {
        isOpen = false;
        running.forEach((controller) => controller.abort());
      };
    },
  };
}

export type Attachments = ReturnType<typeof createAttachments>;
