// Tests the client against the sample backend, which can disconnect, delay and drop responses.
import {
  addMessage,
  changeMessage,
  deleteChat,
  DELETED,
  emptyChat,
  removeMembers,
} from '../../sample-backend/chat/changes';
import { findChat } from '../../sample-backend/chat/store';
import type { ChannelFilter, ChatChannel } from '../../src/platform/chat/client';
import { expect } from '../app';
import { test, textsOf } from '../helpers/chatClients';

const READER = 'member-reader';
const MODERATOR = 'member-moderator';

async function watchShown(channel: ChatChannel) {
  const chat = await channel.watch();
  chat.subscribe(() => {});
  return chat;
}

const idsOf = ({ state }: ChatChannel) => state.messages.map(({ id }) => id);

test('after a disconnect every shown chat catches up, at its end or in its middle', async ({ backend, connect }) => {
  let wake = () => {};
  const client = await connect(READER, { onWake: (listener) => ((wake = listener), () => {}) });
  const heard: string[] = [];
  client.on((event) => heard.push(event.name === 'connection.changed' ? `online ${event.online}` : event.name));
  const [atEnd, inMiddle, emptied] = await Promise.all(
    ['group-free', 'group-1', 'group-2', 'group-3'].map((id) => watchShown(client.channel('Groups', id))),
  );
  await inMiddle!.loadMessages({ limit: 25, around: 'group-1-40' });
  const [endBefore, middleBefore] = [idsOf(atEnd!), idsOf(inMiddle!)];

  const mend = backend.chatSockets.cut();
  await expect.poll(() => heard).toEqual(['online false']);
  const { state } = backend;
  // More messages than a snapshot contains, with one of the member's own in between.
  const missed = Array.from({ length: 14 }, (_, index) => `missed-${index}`);
  for (const id of ['group-free', 'group-1']) {
    const chat = findChat(state, id)!;
    for (const text of missed) addMessage(state, chat, MODERATOR, { id: `${id}-${text}`, text });
    changeMessage(state, chat, chat.messages[39]!, { text: 'Edited' });
    changeMessage(state, chat, chat.messages[40]!, DELETED);
  }
  await atEnd!.sendMessage({ id: 'own', text: 'Anybody?' });
  emptyChat(state, findChat(state, 'group-2')!);
  deleteChat(state, findChat(state, 'group-3')!);
  mend();
  wake();

  await expect.poll(() => heard).toContain('online true');
  expect(heard).toContain('channel.deleted');
  expect(idsOf(atEnd!)).toEqual([...endBefore, ...missed.map((text) => `group-free-${text}`), 'own']);
  expect(idsOf(inMiddle!)).toEqual(middleBefore);
  expect(inMiddle!.state).toMatchObject({ unread: 133, atNewest: false, lastMessage: { text: 'missed-13' } });
  expect(idsOf(emptied!)).toEqual([]);
  for (const { id, state } of [atEnd!, inMiddle!]) {
    const place = state.messages.findIndex((message) => message.id === `${id}-40`);
    expect(state.messages.slice(place, place + 2)).toMatchObject([{ text: 'Edited' }, { type: 'deleted' }]);
  }
});

test('in the background the socket is closed; a subscription that ended meanwhile is no deletion', async ({
  backend,
  connect,
}) => {
  let app = { wake() {}, sleep() {} };
  const client = await connect(READER, { onWake: (wake, sleep) => ((app = { wake, sleep }), () => {}) });
  const heard: string[] = [];
  client.on(({ name }) => heard.push(name));
  const chat = await watchShown(client.channel('GroupsPaid', 'group-bought'));
  app.sleep();
  await expect.poll(() => backend.chatSockets.isConnected(READER)).toBe(false);
  removeMembers(backend.state, findChat(backend.state, 'group-bought')!, [READER]);
  app.wake();
  await expect.poll(() => chat.state.membership).toBeUndefined();
  expect(heard).not.toContain('channel.deleted');
});

test('retrying a message whose response was lost creates no duplicate', async ({ backend, connect }) => {
  const [mine, theirs] = await Promise.all(
    [READER, MODERATOR].map(async (id) => (await connect(id)).channel('Groups', 'group-free').watch()),
  );
  backend.chatSockets.cut(READER);
  backend.next('chat.sendMessage', { isDone: true, status: 504 });
  const message = { id: 'once', text: 'Once' };
  await expect(mine!.sendMessage(message)).rejects.toThrow("The chat can't be reached. Please try again!");
  await mine!.loadMessages({ limit: 5, around: 'group-free-3' });
  expect(mine!.state.messages.at(-1)).toMatchObject({ id: 'once', status: 'failed' });

  await Promise.all([mine!.sendMessage(message), mine!.loadMessages({ limit: 25 })]);
  for (const chat of [mine!, theirs!])
    await expect.poll(() => textsOf(chat).filter((text) => text === 'Once')).toEqual(['Once']);
});

test('out-of-order responses and events still produce the newest state', async ({ backend, connect }) => {
  const client = await connect(READER);
  const chat = await client.channel('Groups', 'group-1').watch();
  const kept = findChat(backend.state, 'group-1')!;
  await chat.loadMessages({ limit: 5, around: 'group-1-40' });

  // The newest page is delayed, and a message arrives after the server has built it.
  const [older, newest] = [1, 2].map(() => backend.hold('chat.loadMessages', { isDone: true }));
  const pages = [chat.loadMessages({ limit: 5, before: 'group-1-38' })];
  await expect.poll(() => backend.callsOf('chat.loadMessages')).toHaveLength(2);
  pages.push(chat.loadMessages({ limit: 2 }));
  await expect.poll(() => backend.callsOf('chat.loadMessages')).toHaveLength(3);
  const late = addMessage(backend.state, kept, MODERATOR, { id: 'late' });
  await expect.poll(() => chat.state.unread).toBe(121);
  expect(idsOf(chat)).not.toContain('late');
  newest!();
  await pages[1];
  older!();
  await pages[0];
  expect([idsOf(chat), chat.state.unread]).toEqual([['group-1-119', 'group-1-120', 'late'], 121]);

  const sendFirstEdit = backend.chatSockets.holdEvent('message.changed', READER);
  for (const text of ['First', 'Second']) changeMessage(backend.state, kept, late, { text });
  sendFirstEdit();
  addMessage(backend.state, kept, MODERATOR, { text: 'Last' });
  await expect.poll(() => textsOf(chat).slice(-2)).toEqual(['Second', 'Last']);
});

test('a long chat pages from its middle to both ends, without gaps or duplicates', async ({ backend, connect }) => {
  backend.reset('longChat');
  const chat = await (await connect(READER)).channel('Groups', 'group-long').watch();
  const ids = (first: number, count: number) =>
    Array.from({ length: count }, (_, index) => `group-long-${first + index}`);
  expect(idsOf(chat)).toEqual(ids(9976, 25));
  await chat.loadMessages({ limit: 25, around: 'group-long-5000' });
  expect(idsOf(chat)).toEqual(ids(4988, 25));
  while (!chat.state.atOldest) await chat.loadMessages({ limit: 100, before: idsOf(chat)[0] });
  while (!chat.state.atNewest) await chat.loadMessages({ limit: 100, after: idsOf(chat).at(-1) });
  expect(idsOf(chat)).toEqual(ids(1, 10_000));
});

test('denies unauthorized access', async ({ backend, connect, request }) => {
  addMessage(backend.state, findChat(backend.state, 'direct-creator')!, READER, { text: 'My secret number' });
  const search = async (id: string) =>
    (await (await connect(id)).search({}, { text: { $autocomplete: 'SECR' } })).results;
  expect(await search(READER)).toHaveLength(1);
  expect(await search(MODERATOR)).toHaveLength(0);

  const stranger = await connect('member-rohan');
  await expect(stranger.channel('messaging', 'direct-creator').watch()).rejects.toThrow();
  await expect(stranger.channel('GroupsPaid', 'group-paid').addMembers(['member-rohan'])).rejects.toThrow(
    'Not allowed!',
  );
  await expect(stranger.queryChannels({ id: 'group-paid' })).rejects.toThrow('Not allowed!');
  await expect(connect(READER, { token: 'chat-member-rohan' })).rejects.toThrow();
  const refused = await request.post('/chat-service/readUser', { headers: { Authorization: 'wrong' } });
  expect(refused.status()).toBe(401);
});

test('the filters of the lists and conversations find their chats', async ({ backend, connect }) => {
  const client = await connect(READER);
  const created_by_id = backend.state.community.createdBy;
  const members = { $in: [READER] };
  const free = { type: { $in: ['BroadcastChannel', 'Groups'] }, created_by_id };
  const direct = { members, type: 'messaging', last_message_at: { $gt: '2023-05-01T00:00:00.000Z' } };
  const cases: [ChannelFilter, string[]][] = [
    [
      {
        members,
        created_by_id,
        $or: [{ support_group: false }, { support_group: { $exists: false } }],
        type: { $in: ['BroadcastChannelPaid', 'GroupsPaid', 'Groups', 'BroadcastChannel'] },
      },
      ['channel-public', 'group-free', 'channel-bought', 'group-bought', 'group-walkers'],
    ],
    [{ members, created_by_id, type: 'Groups', support_group: true, is_paid_user: false }, ['group-support']],
    [{ members, support_group: true, is_paid_user: true }, ['group-support-paid']],
    [direct, ['direct-creator', 'direct-moderator', 'direct-blocked', 'direct-paid']],
    [{ ...direct, 'member.user.name': { $autocomplete: 'jos' } }, ['direct-moderator']],
    [{ ...free, interest_based_group: true }, ['group-walkers', 'group-property', 'channel-crypto']],
    [{ ...free, members, name: { $in: ['Walk and talk', 'Rent or buy'] } }, ['group-walkers']],
    [
      { ...free, $and: [{ members }, { members: { $in: [MODERATOR] } }] },
      ['channel-public', 'group-free', 'group-support', 'group-support-paid'],
    ],
    [{ type: 'GroupsPaid', id: 'group-paid', members }, []],
    [{ type: 'GroupsPaid' }, ['group-bought']],
  ];
  for (const [filter, ids] of cases) {
    const found = await client.queryChannels(filter, { last_message_at: -1, cid: -1 }, { limit: 5 });
    expect(
      found.map(({ id }) => id),
      JSON.stringify(filter),
    ).toEqual(ids);
  }
});
