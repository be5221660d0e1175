import { editsOver } from '@/components/forms/editsOver';
import { createSignal } from '@/lib/signal';
import type { ChatChannel, Message } from '@/platform/chat/client';
import { hasFile } from '@/platform/hasFile';
import { connectedClient } from '@/state/chat/chatConnection';
import { openKeptTexts } from '@/state/keptTexts';
import { queryClient } from '@/state/queries';

import { isBlocked, stateAfter, type Upload } from './uploads';

/** The composer's content. */
export type Content = { text: string; uploads: Upload[]; quotedMessage?: Message; editing?: Message };

const EMPTY: Content = { text: '', uploads: [] };

/** Fetches the upload restrictions. A failure is ignored: the chat service enforces them too. */
const readAppSettings = () =>
  queryClient
    .ensureQueryData({ queryKey: ['chatAppSettings'], queryFn: async () => (await connectedClient()).appSettings() })
    .catch(() => undefined);

let uploadCount = 0;

const isFilled = ({ text, uploads, quotedMessage, editing }: Content) =>
  !!text || uploads.length > 0 || !!quotedMessage || !!editing;

/** The content for the next run of the app, which starts no upload by itself. */
const storable = (content: Content): Content => ({
  ...content,
  uploads: content.uploads.map((upload) => ({
    ...upload,
    file: { ...upload.file, file: undefined },
    state: upload.state === 'UPLOADING' ? 'UPLOAD_FAILED' : upload.state,
    progress: 0,
  })),
});

/** Leaves out the files that are neither uploaded nor still on the device, and what an earlier version kept differently. */
function restored(content: Content): Content {
  const known = editsOver(EMPTY, EMPTY, content);
  const uploads = known.uploads.flatMap((upload) => {
    const uri = hasFile(upload.file.uri) ? upload.file.uri : upload.url;
    return uri ? { ...upload, id: String(++uploadCount), file: { ...upload.file, uri } } : [];
  });
  return { ...known, uploads };
}

function createDraft(channel: ChatChannel) {
  const texts = openKeptTexts('chatDrafts');
  const kept = texts.all().get(channel.cid);
  // A stack with the new message at the bottom. An edit is pushed on top and popped when it ends.
  const layers = createSignal<Content[]>(Array.isArray(kept) ? kept.map(restored) : [EMPTY]);
  /** Edits that have left the composer and are being saved. */
  const held = new Set<Content>();
  function store() {
    const contents = [...held, ...layers.get()].map(storable);
    texts.keep(channel.cid, contents.some(isFilled) ? contents : undefined);
  }
  layers.subscribe(store);
  const get = () => layers.get()[0]!;
  const change = (fields: Partial<Content>) => layers.set([{ ...get(), ...fields }, ...layers.get().slice(1)]);
  const layOver = (edit: Content) => layers.set([edit, ...layers.get()]);
  const changeUploads = (next: (uploads: Upload[]) => Upload[]) =>
    layers.set(layers.get().map((content) => ({ ...content, uploads: next(content.uploads) })));

  const running = new Map<string, AbortController>();

  async function upload({ id, source, file }: Upload) {
    const update = (fields: Partial<Upload>) =>
      changeUploads((uploads) => uploads.map((entry) => (entry.id === id ? { ...entry, ...fields } : entry)));
    const controller = new AbortController();
    running.set(id, controller);
    update({ state: 'UPLOADING', progress: 0 });
    try {
      const settings = await readAppSettings();
      if (isBlocked(file, settings?.[`${source}_upload_config`])) return update({ state: 'NOT_SUPPORTED' });
      const options = { signal: controller.signal, onProgress: (progress: number) => update({ progress }) };
      const sent = await (source === 'image' ? channel.sendImage(file, options) : channel.sendFile(file, options));
      update({ state: 'UPLOADED', url: sent.file, thumb_url: sent.thumb_url });
    } catch (error) {
      update({ state: stateAfter(error) });
    } finally {
      running.delete(id);
    }
  }

  function add(source: Upload['source'], file: Upload['file']) {
    const entry: Upload = { id: String(++uploadCount), source, file, state: 'UPLOADING', progress: 0 };
    change({ uploads: [...get().uploads, entry] });
    void upload(entry);
  }

  function remove({ id }: Upload) {
    running.get(id)?.abort();
    changeUploads((uploads) => uploads.filter((entry) => entry.id !== id));
  }

  function endEdit() {
    if (!get().editing) return;
    get().uploads.forEach(remove);
    layers.set(layers.get().slice(1));
  }

  function edit(message: Message) {
    endEdit();
    layOver({ text: message.text, uploads: [], editing: message });
  }

  /** Keeps an edit on the device until the returned function is called. The next run of the app opens with it. */
  function hold(content: Content) {
    held.add(content);
    return () => {
      held.delete(content);
      store();
    };
  }

  /** Adds an edit to the new message. */
  function continueAsNew({ text, uploads }: Content) {
    const own = layers.get().at(-1)!;
    const whole = [own.text, text].filter(Boolean).join('\n');
    layers.set([...layers.get().slice(0, -1), { ...own, text: whole, uploads: [...own.uploads, ...uploads] }]);
  }

  function reply(message: Message) {
    while (get().editing) endEdit();
    change({ quotedMessage: message });
  }

  return {
    get,
    subscribe: layers.subscribe,
    change,
    layOver,
    add,
    upload,
    remove,
    edit,
    endEdit,
    hold,
    continueAsNew,
    reply,
  };
}

export type Draft = ReturnType<typeof createDraft>;

// Keyed by channel object: each sign-in creates new ones, so drafts are dropped on sign-out.
const drafts = new WeakMap<ChatChannel, Draft>();

/** The member's draft in a chat. It survives the screen and the app, but only the screen's uploads continue. */
export function draftOf(channel: ChatChannel) {
  const draft = drafts.get(channel) ?? createDraft(channel);
  drafts.set(channel, draft);
  return draft;
}
