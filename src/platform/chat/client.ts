// The app's interface to the chat service. A failed call rejects with an error whose `message` can be shown to users.
import type { LocalFile } from '../types';
import type {
  AppSettings,
  ChannelFilter,
  ChannelMember,
  ChannelRole,
  ChatChannelData,
  ChatChannelType,
  ChatUser,
  MemberFilter,
  Message,
  MessageFilter,
  NewMessage,
  OwnUser,
  Rights,
  Sort,
} from './records';

export type * from './records';

/** Immutable; unchanged parts keep their identity. */
export type ChannelState = {
  /** A contiguous range, oldest first, followed by the "sending" and "failed" messages. */
  messages: Message[];
  atOldest: boolean;
  atNewest: boolean;
  /** The chat's newest received message, even if outside the loaded range. */
  lastMessage?: Message;
  /** Oldest pin first. May be incomplete when there are ten or more. */
  pinnedMessages: Message[];
  /** By user id; the first 100. */
  members: Record<string, ChannelMember>;
  /** The connected member's membership; undefined for visitors. */
  membership?: { channel_role: ChannelRole };
  rights: Rights;
  /** When each member last read, by user id. */
  read: Record<string, string>;
  unread: number;
};

/** A page before, after or around a message id. With only `limit`, the newest page. */
export type PageRequest = { limit: number; before?: string; after?: string; around?: string };

export type UploadOptions = {
  /** Overrides the file's own name. */
  name?: string;
  type?: string;
  /** From 0 to 1. */
  onProgress?: (done: number) => void;
  signal?: AbortSignal;
};

export type Uploaded = { file: string; thumb_url?: string };

export type Found = { results: { message: Message }[] };

export type Paging = { limit?: number; offset?: number };

export type QueryOptions = Paging & { watch?: boolean; state?: boolean; presence?: boolean; messages_limit?: number };

export interface ChatChannel {
  readonly type: ChatChannelType;
  /** Both empty for a chat opened by its members, until it is watched. */
  readonly id: string;
  readonly cid: string;
  /** Undefined until the chat is watched or queried. Components read `data` and `state` with `useChannel`. */
  readonly data: ChatChannelData | undefined;
  readonly state: ChannelState;
  /**
   * Calls the listener whenever `data` or `state` changes. Returns the unsubscribe function.
   * After an outage, only chats with a listener catch up; others are out of date until they are queried again.
   */
  subscribe(listener: () => void): () => void;

  /**
   * Loads the chat and subscribes to updates. A chat opened by its members is created if needed. Use the returned
   * channel from then on.
   */
  watch(): Promise<ChatChannel>;
  /** Affects every user of this channel object. */
  stopWatching(): Promise<void>;
  /**
   * A page `before` the first or `after` the last received message extends the loaded range.
   * The newest page, or one `around` a message, replaces the range unless they overlap; the latest such call wins.
   */
  loadMessages(page: PageRequest): Promise<void>;
  search(filter: { pinned: true }): Promise<Found>;

  /**
   * Optimistic: adds the message to `state` synchronously as "sending", and marks it "failed" on rejection. Send the
   * same `id` to retry. A message that the service blocks resolves as "failed" with the type "error", and needs a new
   * `id`.
   * Uploads a voice message's recording first; a retry doesn't repeat a finished upload.
   * If the member leaves the app meanwhile, this and the uploads below go on when they are back within a day.
   * Once received, it stays only if the loaded range includes the newest message, so load the newest page too when
   * scrolled further up.
   */
  sendMessage(message: NewMessage): Promise<Message>;
  /** Reads one message again. Undefined if the chat has none with this id. */
  readMessage(id: string): Promise<Message | undefined>;
  /**
   * Updates only the local `state`: adds an unsent message ("sending" unless it has a `status`) or applies an
   * optimistic update. Set the previous message again to roll back.
   */
  setLocalMessage(message: Message | (NewMessage & { id: string; status?: 'sending' | 'failed' })): void;
  removeLocalMessage(id: string): void;
  sendFile(file: LocalFile, options?: UploadOptions): Promise<Uploaded>;
  sendImage(file: LocalFile, options?: UploadOptions): Promise<Uploaded>;
  sendReaction(messageId: string, reaction: { type: string }): Promise<Message>;
  deleteReaction(messageId: string, type: string): Promise<Message>;
  markRead(): Promise<void>;
  /** Sends a typing event. Throttled, so it can be called on every keystroke. */
  keystroke(): Promise<void>;

  /** The limit defaults to 25 and is capped at 100. */
  queryMembers(filter: MemberFilter, sort?: Sort, paging?: Paging): Promise<{ members: ChannelMember[] }>;
  addMembers(ids: string[]): Promise<void>;
  removeMembers(ids: string[]): Promise<void>;
  mute(): Promise<void>;
  unmute(): Promise<void>;
  muteStatus(): { muted: boolean };
  hide(): Promise<void>;
}

export type ChannelRef = { type: ChatChannelType; id: string; cid: string };

/** Listeners are called after the event has been applied to the channel's state. */
export type ChatEvent =
  /** For every chat of the member, watched or not. */
  | { name: 'message.added'; channel: ChannelRef; message: Message }
  /** The message was edited, reacted to, pinned or deleted. */
  | { name: 'message.changed'; channel: ChannelRef; message: Message }
  /** The messages that are being sent, or failed to be, may have changed. */
  | { name: 'unsent.changed'; channel: ChannelRef }
  | { name: 'channel.read'; channel: ChannelRef; user_id: string; last_read: string }
  /** The chat's data or members changed, or the member muted or hid it. */
  | { name: 'channel.changed'; channel: ChannelRef }
  /** The connected member was added. */
  | { name: 'channel.joined'; channel: ChannelRef }
  | { name: 'channel.deleted'; channel: ChannelRef }
  | { name: 'user.presence.changed'; user: ChatUser }
  | { name: 'notification.mark_read'; total_unread_count: number }
  /** The client's `user` or `mutes` changed. */
  | { name: 'user.changed' }
  /** `online` becomes true once all watched chats with a listener have caught up; lists then refetch. */
  | { name: 'connection.changed'; online: boolean };

export type EventName = ChatEvent['name'];
export type EventOf<Name extends EventName> = Extract<ChatEvent, { name: Name }>;
type Subscription = { unsubscribe(): void };

export interface ChatClient {
  connectUser(user: { id: string }, token: string): Promise<OwnUser>;
  /** Drops all channels and listeners. */
  disconnectUser(): Promise<void>;
  removeDevice(userId: string, pushToken: string): Promise<void>;

  /** Components read `user` and `mutes` with `useChatUser` and `useMutes`. */
  readonly user: OwnUser | undefined;
  /** The cids of the chats that the member has muted. */
  readonly mutes: string[];
  /** Refetches the member's profile and pins. */
  reloadUser(): Promise<void>;
  /** Updates only the local `user`: the backend stores pins, without emitting an event. */
  setLocalPin(cid: string, isPinned: boolean): void;
  appSettings(): Promise<AppSettings>;

  /**
   * Also watches the returned chats, unless `watch` is false. Returns only chats that the member may read, and can
   * reject if the filter names another one.
   */
  queryChannels(filter: ChannelFilter, sort?: Sort, options?: QueryOptions): Promise<ChatChannel[]>;
  /** Makes no request. Always returns the same object for the same chat. */
  channel(type: ChatChannelType, id: string | { members: string[] }): ChatChannel;
  search(channels: ChannelFilter, messages: MessageFilter, options?: { limit?: number; sort?: Sort }): Promise<Found>;

  /** Updates the message's text and attachments, keeping its custom fields. */
  updateMessage(message: Message): Promise<Message>;
  deleteMessage(id: string): Promise<Message>;
  pinMessage(id: string): Promise<Message>;
  unpinMessage(id: string): Promise<Message>;
  queryBannedUsers(filter: { channel_cid: string }): Promise<{ bans: { user: { id: string } }[] }>;

  on(listener: (event: ChatEvent) => void): Subscription;
  on<Name extends EventName>(name: Name, listener: (event: EventOf<Name>) => void): Subscription;
}
