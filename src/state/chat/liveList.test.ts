import type { ChatChannel, ChatClient, ChatEvent, QueryOptions } from '@/platform/chat/client';

import { createLiveList, type ListFilter } from './liveList';

const settle = () => new Promise((done) => setTimeout(done));

/** A list of forty chats. Responses wait for `answer`; they are computed on request, or with `isLate` on delivery. */
function startList(isToJoin = false, hasJoined: (at: number) => boolean = () => true) {
  const chatOf = (at: number) =>
    ({
      cid: `c${at}`,
      state: { membership: hasJoined(at) ? {} : undefined },
    }) as never as ChatChannel;
  const service = { chats: Array.from({ length: 40 }, (_, at) => chatOf(at)), isLate: false, asked: 0 };
  const waiting: (() => void)[] = [];
  let listener: ((event: ChatEvent) => void) | undefined;
  const client = {
    on(given: typeof listener) {
      listener = given;
      return { unsubscribe: () => (listener = undefined) };
    },
    async queryChannels({ $and }: ListFilter, _sort: unknown, { offset = 0, limit = 0 }: QueryOptions) {
      const find = () => service.chats.filter(({ cid }) => !$and || $and[0]!.cid === cid).slice(offset, offset + limit);
      const early = find();
      service.asked++;
      await new Promise<void>((done) => waiting.push(done));
      return service.isLate ? find() : early;
    },
  } as never as ChatClient;
  const list = createLiveList({ filter: {}, newest: 'last_message_at', isToJoin }, async () => client);
  list.start();

  async function answer() {
    await settle();
    for (; waiting.length; await settle()) waiting.shift()!();
  }
  function happen(name: 'message.added' | 'channel.deleted' | 'channel.joined', cid: string) {
    const [own, others] = [true, false].map((isOwn) => service.chats.filter((chat) => (chat.cid === cid) === isOwn));
    if (name !== 'channel.joined') service.chats = name === 'message.added' ? [...own!, ...others!] : others!;
    listener?.({ name, channel: { cid } } as ChatEvent);
  }
  const reconnect = () => listener?.({ name: 'connection.changed', online: true });
  async function readAll() {
    await answer();
    while (list.state.get().hasNextPage) await Promise.all([list.fetchNextPage(), answer()]);
    return list.state.get().data!.map(({ cid }) => cid);
  }
  return { list, service, answer, happen, reconnect, readAll };
}

describe.each([false, true])('the response already reflects the event: %s', (isLate) => {
  test.each([
    ['message.added', 'c9'],
    ['message.added', 'c20'],
    ['message.added', 'c35'],
    ['channel.deleted', 'c3'],
    ['channel.deleted', 'c20'],
  ] as const)('%s in %s, while a page is on its way, leaves none out and none twice', async (name, cid) => {
    for (const page of [1, 2]) {
      const { list, service, answer, happen, readAll } = startList();
      service.isLate = isLate;
      if (page === 2) await answer().then(() => void list.fetchNextPage());
      await settle();
      happen(name, cid);
      expect(await readAll()).toEqual(service.chats.map((chat) => chat.cid));
    }
  });
});

test('a joined chat goes to the top without making pagination skip another', async () => {
  const { answer, happen, readAll } = startList();
  await answer();
  happen('channel.joined', 'c35');
  const cids = await readAll();
  expect([cids[0], new Set(cids).size, cids.length]).toEqual(['c35', 40, 40]);
});

test.each<[string, (at: number) => boolean]>([
  ['the first page', (at) => at < 15],
  ['the second page', (at) => at >= 15 && at < 30],
  ['every third', (at) => at % 3 === 0],
])('a list of chats to join pages past the joined ones: %s', async (_name, hasJoined) => {
  const { list, service, answer } = startList(true, hasJoined);
  await answer();
  expect(list.state.get().data!.length).toBeGreaterThanOrEqual(15);
  await Promise.all([list.fetchNextPage(), answer()]);
  expect(list.state.get().data).toEqual(service.chats.filter((_chat, at) => !hasJoined(at)));
});

test.each([
  [0, 1],
  [12, 2],
])('an outage at row %i of a long list costs %i request(s), and the rest is paged again', async (row, requests) => {
  const { list, service, answer, reconnect, readAll } = startList();
  await readAll();
  service.asked = 0;
  list.setFirstVisible(row);
  reconnect();
  await answer();
  expect(service.asked).toBe(requests);
  expect(await readAll()).toEqual(service.chats.map((chat) => chat.cid));
});

test('a busy chat excluded by the filter is queried only once', async () => {
  const { service, answer, happen } = startList();
  await answer();
  for (let count = 0; count < 3; count++) await answer().then(() => happen('message.added', 'elsewhere'));
  expect(service.asked).toBe(2);
});
