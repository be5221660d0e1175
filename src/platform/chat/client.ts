// All that the app knows of the chat service. Every call that fails rejects with an error whose `message` a screen can show.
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

/** Replaced, never changed in place; what did not change stays the same object. */
export type ChannelState = {
  /** One unbroken stretch, oldest first. After it stand those that are "sending" or "failed". */
  messages: Message[];
  atOldest: boolean;
  atNewest: boolean;
  /** The chat's newest message, wherever the stretch stands. */
  lastMessage?: Message;
  /** The one pinned first stands first. Of ten or more, some may be missing. */
  pinnedMessages: Message[];
  /** By user id; the first 100. */
  members: Record<string, ChannelMember>;
  /** Of the connected member; visitors have none. */
  membership?: { channel_role: ChannelRole };
  rights: Rights;
  /** When each member last read, by user id. */
  read: Record<string, string>;
  unread: number;
};

/** Beside or around a message's id. With `limit` alone: the newest. */
export type PageRequest = { limit: number; before?: string; after?: string; around?: string };

export type UploadOptions = {
  /** In place of the file's own. */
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
  /** Undefined until the chat was watched or found by a query. Components read these two with `useChannel`. */
  readonly data: ChatChannelData | undefined;
  readonly state: ChannelState;
  /** Tells of every change of `data` and `state`. Gives the function that ends it. */
  subscribe(listener: () => void): () => void;

  /** Reads the chat and keeps it current. One opened by its members is made if there is none; go on with the channel that this gives. */
  watch(): Promise<ChatChannel>;
  /** For all who hold this channel. */
  stopWatching(): Promise<void>;
  /**
   * A page `before` the first or `after` the last received message lengthens the stretch.
   * The newest page, or one `around` a message, takes its place unless the two overlap; of two such the later call counts.
   */
  loadMessages(page: PageRequest): Promise<void>;
  search(filter: { pinned: true }): Promise<Found>;

  /**
   * The message stands in `state` as "sending" before this returns, and as "failed" if it rejects. The same `id` tries again.
   * Once received it stays only in a stretch that reaches the newest: from further up, load the newest page along with it.
   */
  sendMessage(message: NewMessage): Promise<Message>;
  /**
   * Changes `state` alone: adds what is not sent yet (as "sending", unless it has a `status`), or shows a change
   * before the service has confirmed it. Setting the former message again takes that back.
   */
  setLocalMessage(message: Message | (NewMessage & { id: string; status?: 'sending' | 'failed' })): void;
  removeLocalMessage(id: string): void;
  sendFile(file: LocalFile, options?: UploadOptions): Promise<Uploaded>;
  sendImage(file: LocalFile, options?: UploadOptions): Promise<Uploaded>;
  sendReaction(messageId: string, reaction: { type: string }): Promise<Message>;
  deleteReaction(messageId: string, type: string): Promise<Message>;
  markRead(): Promise<void>;
  /** May be called for every key: it tells the service every few seconds at most. */
  keystroke(): Promise<void>;

  /** 25 without a limit, never more than 100. */
  queryMembers(filter: MemberFilter, sort?: Sort, paging?: Paging): Promise<{ members: ChannelMember[] }>;
  addMembers(ids: string[]): Promise<void>;
  removeMembers(ids: string[]): Promise<void>;
  mute(): Promise<void>;
  unmute(): Promise<void>;
  muteStatus(): { muted: boolean };
  hide(): Promise<void>;
}

export type ChannelRef = { type: ChatChannelType; id: string; cid: string };

/** Listeners hear of an event after the channel's state has taken it in. */
export type ChatEvent =
  /** For every chat of the member, watched or not. */
  | { name: 'message.added'; channel: ChannelRef; message: Message }
  /** An edit, a reaction, a pin or the deletion. */
  | { name: 'message.changed'; channel: ChannelRef; message: Message }
  | { name: 'channel.read'; channel: ChannelRef; user_id: string; last_read: string }
  /** Its data or members, or the member has muted or hidden it. */
  | { name: 'channel.changed'; channel: ChannelRef }
  /** The connected member was added. */
  | { name: 'channel.joined'; channel: ChannelRef }
  | { name: 'channel.deleted'; channel: ChannelRef }
  | { name: 'user.presence.changed'; user: ChatUser }
  | { name: 'notification.mark_read'; total_unread_count: number }
  /** The client's `user` or `mutes`. */
  | { name: 'user.changed' }
  /** Online again once all watched chats have caught up; lists then read what else they have missed. */
  | { name: 'connection.changed'; online: boolean };

export type EventName = ChatEvent['name'];
export type EventOf<Name extends EventName> = Extract<ChatEvent, { name: Name }>;
export type Subscription = { unsubscribe(): void };

export interface ChatClient {
  connectUser(user: { id: string }, token: string): Promise<OwnUser>;
  /** Forgets all channels and listeners. */
  disconnectUser(): Promise<void>;
  removeDevice(userId: string, pushToken: string): Promise<void>;

  /** Components read these two with `useChatUser` and `useMutes`. */
  readonly user: OwnUser | undefined;
  /** The cids of the chats that the member has muted. */
  readonly mutes: string[];
  reloadUser(): Promise<void>;
  appSettings(): Promise<AppSettings>;

  /** Watches what it finds, unless `watch` is false. */
  queryChannels(filter: ChannelFilter, sort?: Sort, options?: QueryOptions): Promise<ChatChannel[]>;
  /** Asks nothing of the service. The same chat is always the same object. */
  channel(type: ChatChannelType, id: string | { members: string[] }): ChatChannel;
  search(channels: ChannelFilter, messages: MessageFilter, options?: { limit?: number; sort?: Sort }): Promise<Found>;

  /** Stores the message's text and attachments; its custom fields stay. */
  updateMessage(message: Message): Promise<Message>;
  deleteMessage(id: string): Promise<Message>;
  pinMessage(id: string): Promise<Message>;
  unpinMessage(id: string): Promise<Message>;
  queryBannedUsers(filter: { channel_cid: string }): Promise<{ bans: { user: { id: string } }[] }>;

  on(listener: (event: ChatEvent) => void): Subscription;
  on<Name extends EventName>(name: Name, listener: (event: EventOf<Name>) => void): Subscription;
}
