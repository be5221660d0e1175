import type { ChannelFilter, ChannelRef, ChatChannel, ChatClient, ChatEvent, Sort } from '@/platform/chat/client';

import { createSignal } from '@/lib/signal';

export type ListFilter = Exclude<ChannelFilter, { distinct: true }>;

/** Plain data: two that read alike are the same list. */
export type ChatQuery = {
  filter: ListFilter;
  /** By the last message, a new one moves its chat to the top. */
  newest: 'last_message_at' | 'created_at';
  /** The filter asks for chats that the member is not in. */
  isToJoin?: boolean;
  /** A chat to which the member is added comes on top even where the filter leaves it out, until the list is read again. */
  takesAllJoined?: boolean;
};

type ListState = {
  data: ChatChannel[] | undefined;
  error: unknown;
  isFetching: boolean;
  hasNextPage: boolean;
  isFetchingNextPage: boolean;
  isFetchNextPageError: boolean;
};

type Row = {
  chat: ChatChannel;
  /** When it came to the top, by the list's own clock. */
  raisedAt: number;
  /** The service may have it on a later page, or on none: it doesn't count towards the next page's offset. */
  isAhead: boolean;
};

const PAGE = 15;
const OPTIONS = { presence: true, state: true, watch: true, limit: PAGE, messages_limit: 10 };

const settled = { error: undefined, isFetching: false, isFetchingNextPage: false, isFetchNextPageError: false };

/** The chats of one query, page by page, in step with the service's events. A row follows its own chat by itself. */
export function createLiveList(query: ChatQuery, connect: () => Promise<ChatClient>) {
  const { filter, newest, isToJoin = false, takesAllJoined = false } = query;
  const sort: Sort = { [newest]: -1, cid: -1 };
  const state = createSignal<ListState>({ ...settled, data: undefined, hasNextPage: false, isFetching: true });

  let rows = new Map<string, Row>();
  /** Chats that the filter leaves out: a busy one is asked about once, not with each message. */
  const leftOut = new Set<string>();
  /** An answer that was on its way may still hold them. */
  const deleted = new Set<string>();
  let clock = 0;
  /** When the reading began that counts. */
  let readingSince = 0;
  /** What ends the listening, to the client and to each chat. */
  const ends = new Map<object, () => void>();

  // A chat that was hidden or left keeps its row out of sight, and so its place for when it returns.
  const isShown = ({ chat }: Row) =>
    !deleted.has(chat.cid) && !chat.data?.hidden && !chat.state.membership === isToJoin;
  const shownRows = () => [...rows.values()].filter(isShown).sort((a, b) => b.raisedAt - a.raisedAt);
  const offset = () => shownRows().filter(({ isAhead }) => !isAhead).length;

  const set = (change: Partial<ListState>) => state.set({ ...state.get(), ...change });
  const chats = () => shownRows().map(({ chat }) => chat);

  function redraw() {
    const [before, now] = [state.get().data, chats()];
    if (before && (before.length !== now.length || now.some((chat, at) => chat !== before[at]))) set({ data: now });
  }

  const readPage = (client: ChatClient, from: number) =>
    client.queryChannels(filter, sort, { ...OPTIONS, offset: from });

  function add(chat: ChatChannel, raisedAt = 0, isAhead = false) {
    rows.set(chat.cid, { chat, raisedAt: Math.max(raisedAt, rows.get(chat.cid)?.raisedAt ?? 0), isAhead });
    if (!ends.has(chat)) ends.set(chat, chat.subscribe(redraw));
  }

  /** Reads at least so many chats from the top. Until they are there the old ones stay. */
  async function read(atLeast: number) {
    const since = (readingSince = ++clock);
    set({ ...settled, isFetching: true });
    try {
      const client = await connect();
      if (since !== readingSince) return;
      if (!ends.has(client)) ends.set(client, client.on((event) => follow(client, event)).unsubscribe);
      leftOut.clear();
      const found: ChatChannel[] = [];
      let page;
      do {
        page = await readPage(client, found.length);
        if (since !== readingSince) return;
        found.push(...page);
      } while (page.length >= PAGE && found.length < atLeast);
      // What came to the top meanwhile may be newer than the answer.
      rows = new Map([...rows].filter(([, { raisedAt }]) => raisedAt > since));
      found.forEach((chat) => add(chat));
      set({ ...settled, data: chats(), hasNextPage: page.length >= PAGE });
    } catch (error) {
      if (since === readingSince) set({ ...settled, error });
    }
  }

  async function fetchNextPage() {
    if (state.get().isFetching) return;
    const since = readingSince;
    set({ ...settled, isFetching: true, isFetchingNextPage: true });
    try {
      const client = await connect();
      let before, page;
      // With a row gone meanwhile, the page may have begun one too late.
      do {
        before = shownRows();
        page = await readPage(client, offset());
        if (since !== readingSince) return;
      } while (!before.every(isShown));
      page.forEach((chat) => add(chat));
      set({ ...settled, data: chats(), hasNextPage: page.length >= PAGE });
    } catch (error) {
      if (since === readingSince) set({ ...settled, error, isFetchNextPageError: true });
    }
  }

  /** Puts a chat on top, if the service finds it under these conditions. */
  async function bring(client: ChatClient, { cid }: ChannelRef, conditions: ListFilter, isAhead: boolean) {
    const raisedAt = ++clock;
    const [chat] = await client.queryChannels(
      { ...conditions, $and: [...(conditions.$and ?? []), { cid }] },
      sort,
      OPTIONS,
    );
    // The list may have ended meanwhile.
    if (chat && ends.has(client)) add(chat, raisedAt, isAhead);
    redraw();
    return !!chat;
  }

  async function onMessage(client: ChatClient, channel: ChannelRef) {
    const row = rows.get(channel.cid);
    if (row) row.raisedAt = ++clock;
    if ((row && isShown(row) && !row.isAhead) || leftOut.has(channel.cid)) return;
    if (!(await bring(client, channel, filter, false))) leftOut.add(channel.cid);
  }

  function onJoined(client: ChatClient, channel: ChannelRef) {
    // Somebody has only opened a direct chat, and written nothing yet.
    const written = channel.type === 'messaging' ? { last_message_at: { $exists: true } } : {};
    return bring(client, channel, takesAllJoined ? written : filter, true);
  }

  function follow(client: ChatClient, event: ChatEvent) {
    // What can't be looked up now comes with its next message, or when the connection is back.
    const ignore = () => {};
    const isByMessage = newest === 'last_message_at';
    switch (event.name) {
      case 'connection.changed':
        if (event.online) void read(offset());
        return;
      case 'message.added':
        if (isByMessage) onMessage(client, event.channel).catch(ignore);
        break;
      case 'channel.joined':
        leftOut.delete(event.channel.cid);
        deleted.delete(event.channel.cid);
        if (isByMessage) onJoined(client, event.channel).catch(ignore);
        break;
      case 'channel.changed':
        leftOut.delete(event.channel.cid);
        break;
      case 'channel.deleted':
        deleted.add(event.channel.cid);
        break;
      default:
        return;
    }
    redraw();
  }

  const refetch = () => read(PAGE);

  /** Gives the function that ends it. */
  function start() {
    void refetch();
    return () => {
      readingSince = ++clock;
      ends.forEach((end) => end());
      ends.clear();
    };
  }

  return { state, start, refetch, fetchNextPage };
}
