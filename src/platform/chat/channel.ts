import { queue } from '../queue';
import type { LocalFile } from '../types';
import { queueUpload } from '../uploadQueue';
import {
  type Chat,
  findMessage,
  quoteOf,
  received,
  unknownChat,
  withLocalMessage,
  withMessage,
  withoutMessage,
  withPage,
} from './channelState';
import type { ChatChannel, PageRequest, Paging, UploadOptions } from './client';
import { hiddenOrNot, isReceived, newMessageId, toggled } from './common';
import type { Connection } from './connection';
import type { Attachment, ChatChannelType, MemberFilter, Message, NewMessage, Sort } from './records';
import { type InfoChange, refOf, Refused, type StoredMessage } from './service';

const KEYSTROKE_PAUSE = 3000;

/** As a voice message's recording is until it is sent. */
const isOnDevice = ({ asset_url = '' }: Attachment) => /^(file|blob):/.test(asset_url);

function hasUnsent({ state }: Chat) {
  // They are after all others.
  const last = state.messages.at(-1);
  return !!last && !isReceived(last);
}

export class Channel implements ChatChannel {
  isWatched = false;
  /** Set after an outage, until the events missed since then have been made up for. */
  behindSince?: string;
  private chat = unknownChat;
  private listeners = new Set<() => void>();
  private jumps = 0;
  private typedAt = 0;
  private sendInTurn = queue(1);

  constructor(
    private connection: Connection,
    readonly type: ChatChannelType,
    public id: string,
    /** Identifies a chat whose id isn't known yet. */
    private memberIds: string[] = [],
  ) {}

  get cid() {
    return this.id && `${this.type}:${this.id}`;
  }

  get data() {
    return this.chat.data;
  }

  get state() {
    return this.chat.state;
  }

  get hasListeners() {
    return this.listeners.size > 0;
  }

  subscribe = (listener: () => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };

  update(next: (chat: Chat) => Chat) {
    const former = this.chat;
    this.chat = next(former);
    if (this.chat === former) return;
    [...this.listeners].forEach((listener) => listener());
    if ([former, this.chat].some(hasUnsent)) {
      this.connection.emit({ name: 'unsent.changed', channel: refOf(this.cid) });
    }
  }

  /** Merges a stored message with the known version, without changing the state. */
  merged(stored: StoredMessage) {
    return received(stored, findMessage(this.state, stored.id));
  }

  take(stored: StoredMessage) {
    this.update((chat) => withMessage(chat, stored));
    return this.merged(stored);
  }

  async watch() {
    const { cid, type, memberIds, connection } = this;
    const [channel] = await connection.readChats(
      async () => [await connection.call('watch', cid ? { cid } : { type, members: memberIds })],
      true,
    );
    return channel!;
  }

  async stopWatching() {
    this.isWatched = false;
    await this.connection.call('stopWatching', { cid: this.cid });
  }

  async loadMessages(request: PageRequest) {
    const { cid, connection } = this;
    const jump = request.before || request.after ? undefined : ++this.jumps;
    await connection.read(
      () => connection.call('loadMessages', { cid, ...request }),
      (page, replay) => {
        if (!jump || jump === this.jumps) this.update((chat) => replay(cid, withPage(chat, request, page)));
      },
    );
  }

  search(filter: { pinned: true }) {
    const { cid } = this;
    return this.connection.search({ cid, ...hiddenOrNot }, filter, { limit: 100 });
  }

  private localOf(message: NewMessage & { id: string }, status: Message['status']): Message {
    const { id, name, image, verified } = this.connection.user;
    const known = findMessage(this.state, message.id);
    const quoted = message.quoted_message_id ? findMessage(this.state, message.quoted_message_id) : undefined;
    // A phone's clock can be behind the service's, which must not make the message older than the chat's last.
    const created_at =
      known?.created_at ?? [new Date().toISOString(), this.state.lastMessage?.created_at ?? ''].sort()[1]!;
    return {
      ...message,
      cid: this.cid,
      type: 'regular',
      status,
      user: { id, name, image, verified },
      text: message.text ?? '',
      attachments: message.attachments ?? [],
      created_at,
      updated_at: created_at,
      mentioned_users: [],
      quoted_message: quoted ? quoteOf(quoted) : known?.quoted_message,
      reply_count: 0,
      pinned: false,
      latest_reactions: [],
      own_reactions: [],
      reaction_counts: {},
    };
  }

  setLocalMessage(message: Parameters<ChatChannel['setLocalMessage']>[0]) {
    const whole = 'cid' in message ? message : this.localOf(message, message.status ?? 'sending');
    this.update((chat) => withLocalMessage(chat, whole));
  }

  removeLocalMessage(id: string) {
    this.update((chat) => withoutMessage(chat, id));
  }

  private async withStoredRecording(attachment: Attachment): Promise<Attachment> {
    const { asset_url: uri = '', mime_type: type = '' } = attachment;
    if (!isOnDevice(attachment)) return attachment;
    return { ...attachment, asset_url: (await this.sendFile({ uri, name: 'test.mp4', type })).file };
  }

  async sendMessage({ id = newMessageId(), ...written }: NewMessage) {
    // A retry may pass the whole local message; send only the fields the user wrote.
    const { text, attachments, quoted_message_id, mentioned_users, community_id, account_id } = written;
    const message = { id, text, attachments, quoted_message_id, mentioned_users, community_id, account_id };
    const writtenAt = Date.now();
    this.setLocalMessage(message);
    try {
      if (attachments?.some(isOnDevice)) {
        message.attachments = await Promise.all(attachments.map((attachment) => this.withStoredRecording(attachment)));
        this.setLocalMessage(message);
      }
      const send = () => this.connection.call('sendMessage', { cid: this.cid, message });
      const reply = await this.sendInTurn(() => this.connection.outlast(send, writtenAt));
      if (reply.type !== 'error') return this.take(reply);
      // The reply's text is the service's notice, not the member's.
      const blocked: Message = { ...this.localOf(message, 'failed'), type: 'error', refusal: reply.text };
      this.setLocalMessage(blocked);
      return blocked;
    } catch (error) {
      const known = findMessage(this.state, id);
      // The message was delivered; only the response was lost.
      if (known?.status === 'received') return known;
      const refusal = error instanceof Refused ? error.message : undefined;
      if (known) this.setLocalMessage({ ...known, status: 'failed', refusal });
      throw error;
    }
  }

  async readMessage(id: string) {
    try {
      return this.take(await this.connection.call('readMessage', { cid: this.cid, id }));
    } catch (error) {
      if (error instanceof Refused) return undefined;
      throw error;
    }
  }

  private upload(call: 'sendFile' | 'sendImage', file: LocalFile, options: UploadOptions = {}) {
    const { name = file.name, type = file.type } = options;
    const send = () =>
      queueUpload((signal, keepAlive) => {
        const onProgress = (done: number) => {
          keepAlive();
          options.onProgress?.(done);
        };
        return this.connection.service.upload(call, this.cid, { ...file, name, type }, { signal, onProgress });
      }, options.signal);
    return this.connection.outlast(send);
  }

  sendFile(file: LocalFile, options?: UploadOptions) {
    return this.upload('sendFile', file, options);
  }

  sendImage(file: LocalFile, options?: UploadOptions) {
    return this.upload('sendImage', file, options);
  }

  async sendReaction(id: string, { type }: { type: string }) {
    return this.take(await this.connection.call('sendReaction', { cid: this.cid, id, type }));
  }

  async deleteReaction(id: string, type: string) {
    return this.take(await this.connection.call('deleteReaction', { cid: this.cid, id, type }));
  }

  async markRead() {
    await this.connection.call('markRead', { cid: this.cid });
  }

  async keystroke() {
    if (Date.now() - this.typedAt < KEYSTROKE_PAUSE) return;
    this.typedAt = Date.now();
    await this.connection.call('keystroke', { cid: this.cid });
  }

  async queryMembers(filter: MemberFilter, sort: Sort = {}, paging: Paging = {}) {
    return { members: await this.connection.call('queryMembers', { cid: this.cid, filter, sort, ...paging }) };
  }

  private changed(change: InfoChange = {}) {
    this.connection.onEvent({ name: 'channel.changed', channel: refOf(this.cid), change });
  }

  async addMembers(ids: string[]) {
    await this.connection.call('addMembers', { cid: this.cid, ids });
    await this.watch();
    this.changed();
  }

  async removeMembers(ids: string[]) {
    await this.connection.call('removeMembers', { cid: this.cid, ids });
    for (const left of ids) this.changed({ left });
  }

  async hide() {
    await this.connection.call('hide', { cid: this.cid });
    this.changed({ data: { hidden: true } });
  }

  private async setMuted(isMuted: boolean) {
    const { cid, connection } = this;
    await connection.call(isMuted ? 'mute' : 'unmute', { cid });
    connection.setOwn({ mutes: toggled(connection.mutes, cid, isMuted) });
  }

  mute() {
    return this.setMuted(true);
  }

  unmute() {
    return this.setMuted(false);
  }

  muteStatus() {
    return { muted: this.connection.mutes.includes(this.cid) };
  }
}
