import { createSignal } from '@/lib/signal';
import type { ChatChannel, Message } from '@/platform/chat/client';
import { connectedClient } from '@/state/chat/chatConnection';
import { queryClient } from '@/state/queries';

import { isBlocked, stateAfter, type Upload } from './uploads';

/** The composer's content. */
export type Content = { text: string; uploads: Upload[]; quotedMessage?: Message; editing?: Message };

/** Fetches the upload restrictions. A failure is ignored: the chat service enforces them too. */
const readAppSettings = () =>
  queryClient
    .ensureQueryData({ queryKey: ['chatAppSettings'], queryFn: async () => (await connectedClient()).appSettings() })
    .catch(() => undefined);

let uploadCount = 0;

function createDraft(channel: ChatChannel) {
  // A stack with the new message at the bottom. An edit is pushed on top and popped when it ends.
  const layers = createSignal<Content[]>([{ text: '', uploads: [] }]);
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

  function reply(message: Message) {
    while (get().editing) endEdit();
    change({ quotedMessage: message });
  }

  return { get, subscribe: layers.subscribe, change, layOver, add, upload, remove, edit, endEdit, reply };
}

export type Draft = ReturnType<typeof createDraft>;

// Keyed by channel object: each sign-in creates new ones, so drafts are dropped on sign-out.
const drafts = new WeakMap<ChatChannel, Draft>();

/** The member's draft in a chat. It survives the screen unmounting, and its uploads continue. */
export function draftOf(channel: ChatChannel) {
  const draft = drafts.get(channel) ?? createDraft(channel);
  drafts.set(channel, draft);
  return draft;
}
