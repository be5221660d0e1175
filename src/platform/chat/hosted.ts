// Adapter for the hosted service. The vendor's package is proprietary; owners with a licence install it themselves.
import {
  belongsToChat,
  eventOf,
  type HostedChat,
  type HostedEvent,
  type HostedMessage,
  type HostedUser,
  messageOf,
  messageOfEvent,
  messagesOf,
  nameOf,
  ownOf,
  pageOf,
  snapshotOf,
  timeOf,
} from './hostedRecords';
import type { AppSettings, ChannelMember, Sort } from './records';
import {
  type BodyOf,
  type CallName,
  type ConnectionListener,
  errorOf,
  refOf,
  type ReplyOf,
  type ServiceFor,
  TIME_LIMIT,
  UNREACHABLE,
} from './service';

type Gives<T = unknown> = (...values: unknown[]) => Promise<T>;
type One = Gives<{ message: HostedMessage }>;
type Greeting = Gives<{ me: HostedUser; created_at: string }>;

type VendorChannel = HostedChat &
  Record<'watch' | 'stopWatching' | 'markRead' | 'keystroke' | 'addMembers' | 'removeMembers', Gives> &
  Record<'hide' | 'mute' | 'unmute', Gives> &
  Record<'sendMessage' | 'sendReaction' | 'deleteReaction', One> &
  Record<'sendFile' | 'sendImage', Gives<{ file: string; thumb_url?: string }>> & {
    query: Gives<{ messages: HostedMessage[] }>;
    queryMembers: Gives<{ members: ChannelMember[] }>;
  };

type VendorClient = Record<
  'getMessage' | 'partialUpdateMessage' | 'deleteMessage' | 'pinMessage' | 'unpinMessage',
  One
> &
  Record<'closeConnection' | 'disconnectUser' | 'removeDevice', Gives> &
  Record<'connectUser' | 'openConnection', Greeting> & {
    activeChannels: Record<string, VendorChannel | undefined>;
    setBaseURL(address: string): void;
    on(listener: (event: HostedEvent) => void): unknown;
    channel(type: string, id: string | { members: string[] }): VendorChannel;
    queryUsers: Gives<{ users: HostedUser[] }>;
    getAppSettings: Gives<{ app?: { [K in keyof AppSettings]?: Partial<AppSettings[K]> } }>;
    queryChannels: Gives<VendorChannel[]>;
    search: Gives<{ results: { message: HostedMessage }[] }>;
    queryBannedUsers: Gives<{ bans: { user: { id: string } }[] }>;
    sync: Gives<{ events: HostedEvent[] }>;
  };

function loadPackage(): { StreamChat: new (key: string, options: object) => VendorClient } {
  try {
    return require('stream-chat');
  } catch {
    throw new Error('This build has a CHAT_KEY, but the package "stream-chat" is not installed');
  }
}

const PAGE = 25;
/** The service's events can arrive out of timestamp order. */
const OVERLAP = 60_000;
const LONGEST_WAIT = 15_000;

const sortOf = (sort: Sort = {}) => Object.entries(sort).map(([field, direction]) => ({ [field]: direction }));

type Failure = { response?: { status?: number }; message?: string } | undefined;

/** The vendor's error messages are meant for developers, except those about a file's type or a message's text. */
function textOf({ response, message = '' }: NonNullable<Failure>) {
  if (!response) return UNREACHABLE;
  const [aboutFile] = /File (extension|type) \S+ is not supported/.exec(message) ?? [];
  const [, aboutText] = (response.status === 400 && /Message\w* failed with error: "(.+)"/.exec(message)) || [];
  return aboutFile ?? aboutText ?? 'Something went wrong';
}

function refuse(cause: Failure): never {
  throw errorOf(textOf(cause ?? {}), cause?.response?.status, cause);
}

/** The vendor's client waits forever for a connection that was closed before it was open (stream-chat 9, #1122). */
const limited = <T>(request: Promise<T>) =>
  new Promise<T>((resolve, reject) => {
    const timer = setTimeout(reject, LONGEST_WAIT);
    request.then(resolve, reject).finally(() => clearTimeout(timer));
  });

type Calls = { [Name in CallName]: (body: BodyOf<Name>) => Promise<ReplyOf<Name>> };

function chatsOf(client: VendorClient, userId: string) {
  const newChat = (cid: string) => client.channel(refOf(cid).type, refOf(cid).id);
  const known = new Map<string, VendorChannel>();

  return {
    newChat,
    /** The vendor's client refuses some calls unless they are made on an object that it has returned or watched. */
    chat: (cid: string) => known.get(cid) ?? newChat(cid),
    /** The vendor's client adds each response to what it has kept of a chat, so make it start afresh. */
    async read(ask: () => Promise<VendorChannel[]>) {
      client.activeChannels = {};
      const found = await ask();
      for (const channel of found) known.set(channel.cid, channel);
      return found.map((channel) => snapshotOf(channel, userId));
    },
  };
}

function callsOf(client: VendorClient, userId: string, { newChat, chat, read }: ReturnType<typeof chatsOf>): Calls {
  const one = async (reply: ReturnType<One>) => messageOf((await reply).message);

  return {
    // Not `client.user`, which keeps the values it had on connecting.
    async readUser() {
      const [user] = (await client.queryUsers({ id: userId })).users;
      if (!user) throw new Error('The response has no user');
      return ownOf(user).user;
    },
    removeDevice: ({ userId, pushToken }) => client.removeDevice(pushToken, userId),
    async appSettings() {
      const { app } = await client.getAppSettings();
      const config = (name: keyof AppSettings) => ({
        blocked_file_extensions: app?.[name]?.blocked_file_extensions ?? [],
        blocked_mime_types: app?.[name]?.blocked_mime_types ?? [],
      });
      return { file_upload_config: config('file_upload_config'), image_upload_config: config('image_upload_config') };
    },
    queryChannels: ({ filter, sort, options: { messages_limit: message_limit = PAGE, ...options } }) =>
      read(() => client.queryChannels(filter, sortOf(sort), { ...options, message_limit })),
    async search({ channels, messages, limit, sort }) {
      const { results } = await client.search(channels, messages, { limit, ...(sort && { sort: sortOf(sort) }) });
      return messagesOf(
        results.map(({ message }) => message),
        userId,
      );
    },
    queryBannedUsers: async ({ cid }) =>
      (await client.queryBannedUsers({ channel_cid: cid })).bans.map(({ user }) => user.id),
    async changes({ cids, since }) {
      const { events } = await client.sync(cids, timeOf(new Date(Date.parse(since) - OVERLAP)));
      return {
        messages: events.flatMap(({ message }) =>
          message && belongsToChat(message, userId) ? messageOfEvent(message) : [],
        ),
        deleted: events.flatMap((event) => (nameOf(event) === 'channel.deleted' && event.cid) || []),
      };
    },

    async watch(which) {
      const [snapshot] = await read(async () => {
        const channel = 'cid' in which ? newChat(which.cid) : client.channel(which.type, { members: which.members });
        await channel.watch({ presence: true, messages: { limit: PAGE } });
        return [channel];
      });
      return snapshot!;
    },
    stopWatching: ({ cid }) => chat(cid).stopWatching(),
    async loadMessages({ cid, ...page }) {
      const messages = { limit: page.limit, id_lt: page.before, id_gt: page.after, id_around: page.around };
      return pageOf((await chat(cid).query({ messages }, 'new')).messages, page, userId);
    },
    markRead: ({ cid }) => chat(cid).markRead(),
    keystroke: ({ cid }) => chat(cid).keystroke(),
    queryMembers: async ({ cid, filter, sort, limit = PAGE, offset }) =>
      (await chat(cid).queryMembers(filter, sortOf(sort), { limit, offset })).members,
    addMembers: ({ cid, ids }) => chat(cid).addMembers(ids),
    removeMembers: ({ cid, ids }) => chat(cid).removeMembers(ids),
    hide: ({ cid }) => chat(cid).hide(),
    mute: ({ cid }) => chat(cid).mute(),
    unmute: ({ cid }) => chat(cid).unmute(),

    sendMessage: ({ cid, message }) =>
      one(
        chat(cid)
          .sendMessage(message)
          .catch((refusal: Failure) => {
            if (!refusal?.response) throw refusal;
            // The service rejects a duplicate id, which means the first attempt succeeded.
            return client.getMessage(message.id).catch((failure: Failure) => {
              throw failure?.response?.status === 404 ? refusal : failure;
            });
          }),
      ),
    readMessage: ({ id }) => one(client.getMessage(id)),
    updateMessage: ({ message: { id, text, attachments } }) =>
      one(client.partialUpdateMessage(id, { set: { text, attachments } })),
    deleteMessage: ({ id }) => one(client.deleteMessage(id)),
    pinMessage: ({ id }) => one(client.pinMessage(id)),
    unpinMessage: ({ id }) => one(client.unpinMessage(id)),
    sendReaction: ({ cid, id, type }) => one(chat(cid).sendReaction(id, { type })),
    deleteReaction: ({ cid, id, type }) => one(chat(cid).deleteReaction(id, type)),
  };
}

export function hostedService(key: string, address: string): ServiceFor {
  const { StreamChat } = loadPackage();

  return (userId, token) => {
    const client = new StreamChat(key, { timeout: TIME_LIMIT, recoverStateOnReconnect: false });
    if (address) client.setBaseURL(address);
    const chats = chatsOf(client, userId);
    const calls = callsOf(client, userId, chats);
    /** The listener of the connection that is open or being opened. */
    let wanted: ConnectionListener | undefined;
    let isOpen = false;
    let isKnown = false;

    const closeConnection = () => client.closeConnection().catch(() => {});

    function pause() {
      wanted = undefined;
      void closeConnection();
    }

    client.on((event) => {
      if (event.type === 'connection.changed') {
        // A connection that was given up can still open, or open again.
        if (!wanted) return void (event.online && closeConnection());
        if (isOpen) wanted.onDisconnect(event.online);
      } else if (wanted && isOpen && event.created_at) {
        // A new connection begins with one, maybe before the client reports that the former one was lost.
        const isHealthCheck = event.type === 'health.check';
        wanted.onEvent(isHealthCheck ? undefined : timeOf(event.created_at), eventOf(event, userId));
      }
    });

    return {
      async open(listener) {
        wanted = listener;
        isOpen = false;
        const checkWanted = () => {
          if (wanted !== listener) throw new Error(UNREACHABLE);
        };
        const connect = async () => {
          if (!isKnown) return client.connectUser({ id: userId }, token);
          await closeConnection();
          checkWanted();
          return client.openConnection();
        };
        try {
          const { me, created_at } = await limited(connect());
          checkWanted();
          isKnown = isOpen = true;
          return { ...ownOf(me), at: timeOf(created_at) };
        } catch (failure) {
          if (wanted === listener) pause();
          return refuse(failure as Failure);
        }
      },

      pause,

      async close() {
        wanted = undefined;
        await client.disconnectUser().catch(refuse);
      },

      call: (name, body) => limited(calls[name](body)).catch(refuse),

      // An abort rejects at once, whether or not the vendor's client cancels its request.
      upload: (name, cid, file, { onProgress, signal }) =>
        new Promise<{ file: string; thumb_url?: string }>((resolve, reject) => {
          if (signal?.aborted) return reject();
          signal?.addEventListener('abort', reject);
          const channel = chats.chat(cid);
          const onUploadProgress = ({ loaded, total }: { loaded: number; total?: number }) =>
            onProgress?.(total ? loaded / total : 0);
          channel[name](file.file ?? file.uri, file.name, file.type, undefined, { onUploadProgress, signal }).then(
            resolve,
            reject,
          );
        }).then(({ file, thumb_url }) => {
          onProgress?.(1);
          return { file, thumb_url };
        }, refuse),
    };
  };
}
