import { createSignal } from '@/lib/signal';
import type { ChannelFilter, ChannelRef, ChatChannel, ChatClient, ChatEvent, Sort } from '@/platform/chat/client';

export type ListFilter = Exclude<ChannelFilter, { distinct: true }>;

/** Must be serializable: queries with the same JSON are the same list. */
export type ChatQuery = {
  filter: ListFilter;
  /** With `last_message_at`, a new message moves its chat to the top. */
  newest: 'last_message_at' | 'created_at';
  /** Omits the chats that the member has joined, which the service can't filter out. */
  isToJoin?: boolean;
  /** A chat the member is added to goes to the top even if the filter excludes it, until the next refetch. */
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
  /** When the chat moved to the top, by the list's logical clock. */
  raisedAt: number;
  /** The service may list it on a later page or not at all, so it doesn't count towards the next page's offset. */
  isAhead: boolean;
};

const PAGE = 15;
const OPTIONS = { presence: true, state: true, watch: true, limit: PAGE, messages_limit: 10 };

const settled = { error: undefined, isFetching: false, isFetchingNextPage: false, isFetchNextPageError: false };

/** A paged list of chats, kept in sync with the service's events. Each row subscribes to its own chat. */
export function createLiveList(query: ChatQuery, connect: () => Promise<ChatClient>) {
  const { filter, newest, isToJoin = false, takesAllJoined = false } = query;
  const sort: Sort = { [newest]: -1, cid: -1 };
  const state = createSignal<ListState>({ ...settled, data: undefined, hasNextPage: false, isFetching: true });

  let rows = new Map<string, Row>();
  /** Chats excluded by the filter, remembered so that a busy one isn't queried on every message. */
  const leftOut = new Set<string>();
  /** Deleted chats, which a response in flight may still contain. */
  const deleted = new Set<string>();
  let clock = 0;
  /** The clock value when the latest fetch began. Responses to older ones are ignored. */
  let readingSince = 0;
  const subscriptions = new Map<ChatClient, () => void>();
  /** The index of the first row on the screen. */
  let firstVisible = 0;

  // A hidden or left chat keeps an invisible row, so that it returns to the same position.
  const isListed = ({ chat }: Row) =>
    !deleted.has(chat.cid) && !chat.data?.hidden && (isToJoin || !!chat.state.membership);
  const isOmitted = (chat: ChatChannel) => isToJoin && !!chat.state.membership;
  const isShown = (row: Row) => isListed(row) && !isOmitted(row.chat);
  const shownRows = () => [...rows.values()].filter(isShown).sort((a, b) => b.raisedAt - a.raisedAt);
  /** The rows of the pages that the service has returned so far. */
  const pagedRows = () => [...rows.values()].filter((row) => isListed(row) && !row.isAhead);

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
  }

  /** Refetches at least `atLeast` chats from the top. The old rows stay until the response arrives. */
  async function read(atLeast: number) {
    const since = (readingSince = ++clock);
    set({ ...settled, isFetching: true });
    try {
      const client = await connect();
      if (since !== readingSince) return;
      if (!subscriptions.has(client)) {
        subscriptions.set(client, client.on((event) => follow(client, event)).unsubscribe);
      }
      leftOut.clear();
      const found: ChatChannel[] = [];
      let page;
      do {
        page = await readPage(client, found.length);
        if (since !== readingSince) return;
        found.push(...page);
      } while (page.length >= PAGE && found.filter((chat) => !isOmitted(chat)).length < atLeast);
      // Keep rows that moved to the top during the request: they may be newer than the response.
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
      let page;
      do {
        let before;
        // If a row was removed during the request, the offset may have skipped a chat, so fetch again.
        do {
          before = pagedRows();
          page = await readPage(client, before.length);
          if (since !== readingSince) return;
        } while (!before.every(isListed));
        page.forEach((chat) => add(chat));
      } while (page.length >= PAGE && page.every(isOmitted));
      set({ ...settled, data: chats(), hasNextPage: page.length >= PAGE });
    } catch (error) {
      if (since === readingSince) set({ ...settled, error, isFetchNextPageError: true });
    }
  }

  /** Moves a chat to the top if the service says it matches `conditions`. */
  async function bring(client: ChatClient, { cid }: ChannelRef, conditions: ListFilter, isAhead: boolean) {
    const raisedAt = ++clock;
    const [chat] = await client.queryChannels(
      { ...conditions, $and: [...(conditions.$and ?? []), { cid }] },
      sort,
      OPTIONS,
    );
    // The list may have been stopped during the request.
    if (chat && subscriptions.has(client)) add(chat, raisedAt, isAhead);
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
    // Skip direct chats that were opened but have no messages yet.
    const written = channel.type === 'messaging' ? { last_message_at: { $exists: true } } : {};
    return bring(client, channel, takesAllJoined ? written : filter, true);
  }

  function follow(client: ChatClient, event: ChatEvent) {
    // Ignore failed lookups: the chat appears with its next message or on reconnect.
    const ignore = () => {};
    const isByMessage = newest === 'last_message_at';
    switch (event.name) {
      case 'connection.changed':
        if (event.online) void read(firstVisible + PAGE);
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

  /** Returns the cleanup function. */
  function start() {
    void refetch();
    return () => {
      readingSince = ++clock;
      subscriptions.forEach((unsubscribe) => unsubscribe());
      subscriptions.clear();
    };
  }

  /** After an outage, the list is only fetched again up to the rows on the screen. */
  const setFirstVisible = (index: number) => void (firstVisible = index);

  return { state, start, refetch, fetchNextPage, setFirstVisible };
}
