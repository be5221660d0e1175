// The interface that the hosted and local services implement. The sample backend uses the same table of calls.
import type { LocalFile } from '../types';
import type {
  ChannelRef,
  ChannelState,
  EventOf,
  PageRequest,
  Paging,
  QueryOptions,
  Uploaded,
  UploadOptions,
} from './client';
import type {
  AppSettings,
  ChannelFilter,
  ChannelMember,
  ChannelRole,
  ChatChannelData,
  ChatChannelType,
  MemberFilter,
  Message,
  MessageFilter,
  NewMessage,
  OwnUser,
  Sort,
} from './records';

/** If `own_reactions` is missing, the known ones are kept. */
export type StoredMessage = Omit<Message, 'status' | 'own_reactions'> & Partial<Pick<Message, 'own_reactions'>>;

/** A chat's metadata, without its messages. */
export type ChannelInfo = { data: ChatChannelData } & Pick<ChannelState, 'members' | 'membership' | 'rights'>;

/** What an event or a request changes of it. */
export type InfoChange = {
  data?: Partial<ChatChannelData>;
  /** Who joined, or got another role. */
  member?: ChannelMember & { channel_role: ChannelRole };
  /** The id of who left. */
  left?: string;
};

export type Page = { messages: StoredMessage[]; atOldest: boolean; atNewest: boolean };

/** A chat with its newest messages. */
export type Snapshot = ChannelInfo & { page: Page; pinned: StoredMessage[] } & Pick<ChannelState, 'read' | 'unread'>;

export type Own = { user: OwnUser; mutes: string[] };

type In = { cid: string };
type Row<Body, Reply = unknown> = { body: Body; reply: Reply };

type Rows = {
  readUser: Row<object, Omit<OwnUser, 'total_unread_count'>>;
  removeDevice: Row<{ userId: string; pushToken: string }>;
  appSettings: Row<object, AppSettings>;
  queryChannels: Row<{ filter: ChannelFilter; sort: Sort; options: QueryOptions }, Snapshot[]>;
  search: Row<{ channels: ChannelFilter; messages: MessageFilter; limit?: number; sort?: Sort }, StoredMessage[]>;
  queryBannedUsers: Row<In, string[]>;
  /** The messages added or changed after `since`, and the cids of deleted chats. Refused after 30 days. */
  changes: Row<{ cids: string[]; since: string }, { messages: StoredMessage[]; deleted: string[] }>;

  watch: Row<In | { type: ChatChannelType; members: string[] }, Snapshot>;
  stopWatching: Row<In>;
  loadMessages: Row<In & PageRequest, Page>;
  markRead: Row<In>;
  keystroke: Row<In>;
  queryMembers: Row<In & Paging & { filter: MemberFilter; sort: Sort }, ChannelMember[]>;
  addMembers: Row<In & { ids: string[] }>;
  removeMembers: Row<In & { ids: string[] }>;
  hide: Row<In>;
  mute: Row<In>;
  unmute: Row<In>;

  sendMessage: Row<In & { message: NewMessage & { id: string } }, StoredMessage>;
  readMessage: Row<In & { id: string }, StoredMessage>;
  updateMessage: Row<{ message: Message }, StoredMessage>;
  deleteMessage: Row<{ id: string }, StoredMessage>;
  pinMessage: Row<{ id: string }, StoredMessage>;
  unpinMessage: Row<{ id: string }, StoredMessage>;
  sendReaction: Row<In & { id: string; type: string }, StoredMessage>;
  deleteReaction: Row<In & { id: string; type: string }, StoredMessage>;
};

export type CallName = keyof Rows;
export type BodyOf<Name extends CallName> = Rows[Name]['body'];
export type ReplyOf<Name extends CallName> = Rows[Name]['reply'];
export type Call = <Name extends CallName>(name: Name, body: BodyOf<Name>) => Promise<ReplyOf<Name>>;

export type ChannelEvent =
  | { name: 'message.added' | 'message.changed'; channel: ChannelRef; message: StoredMessage }
  | { name: 'channel.changed' | 'channel.joined'; channel: ChannelRef; info?: ChannelInfo; change?: InfoChange }
  | EventOf<'channel.read' | 'channel.deleted'>;

export type ServiceEvent = (
  | ChannelEvent
  | EventOf<'user.presence.changed' | 'notification.mark_read'>
  | { name: 'user.changed'; mutes?: string[] }
) & { total_unread_count?: number };

export type ConnectionListener = {
  /** All events before `at` (server time) have been delivered, if it is known. Also called without an event. */
  onEvent(at: string | undefined, event?: ServiceEvent): void;
  /** Events may be missing from now on, or, if the stream `isBack` already, from before. */
  onDisconnect(isBack?: boolean): void;
};

/** One member's connection to the service. */
export type Service = {
  /** Opens the event stream, replacing any open one. */
  open(listener: ConnectionListener): Promise<Own & { at: string }>;
  /** Closes the event stream until the next `open`. Calls still work. */
  pause(): void;
  close(): Promise<void>;
  call: Call;
  upload(name: 'sendFile' | 'sendImage', cid: string, file: LocalFile, options: UploadOptions): Promise<Uploaded>;
};

export type ServiceFor = (userId: string, token: string) => Service;

export const TIME_LIMIT = 6000;

export const UNREACHABLE = "The chat can't be reached. Please try again!";

/** The service rejected the request itself, so a retry would fail too. */
export class Refused extends Error {}

const TEMPORARY = [401, 408, 429];

/** The error for a failed call. `status` is undefined if there was no response. */
export function errorOf(message: string, status = 0, cause?: unknown) {
  const isRefused = status >= 400 && status < 500 && !TEMPORARY.includes(status);
  return new (isRefused ? Refused : Error)(message, { cause });
}

export function refOf(cid: string): ChannelRef {
  const colon = cid.indexOf(':');
  return { type: cid.slice(0, colon) as ChatChannelType, id: cid.slice(colon + 1), cid };
}
