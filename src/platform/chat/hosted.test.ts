// Runs the client against a hand-written fake of the vendor's package.
import { createChatClient } from './chatClient';
import { hostedService } from './hosted';
import type { HostedChat, HostedEvent, HostedMessage } from './hostedRecords';

let mockVendor: object;
jest.mock('stream-chat', () => ({ StreamChat: jest.fn(() => mockVendor) }), { virtual: true });

const cid = 'GroupsPaid:club';
const at = (second: number) => new Date(Date.UTC(2026, 0, 1, 0, 0, second)).toISOString();

const message = (second: number, fields: Partial<HostedMessage> = {}): HostedMessage => ({
  id: `m${second}`,
  cid,
  type: 'regular',
  user: { id: 'other' },
  created_at: at(second),
  ...fields,
});

async function start(latestMessages = [message(1)]) {
  const me = { id: 'me', pinned: ['Groups:old'], total_unread_count: 3 };
  const greet = async () => ({ me, created_at: at(0) });
  const channel = {
    cid,
    initialized: true,
    data: { own_capabilities: ['send-message', 'typing-events'] } as HostedChat['data'],
    state: {
      latestMessages,
      pinnedMessages: [],
      members: {},
      membership: { channel_role: 'channel_member' },
      read: {},
      unreadCount: 0,
    },
    watch: jest.fn(),
    mute: jest.fn(async () => {}),
    unmute: jest.fn(async () => {}),
    sendFile: jest.fn(),
    sendMessage: jest.fn(),
  };
  let listener: (event: HostedEvent) => void;
  const vendor = {
    user: undefined as object | undefined,
    activeChannels: { [cid]: channel },
    on: (given: typeof listener) => (listener = given),
    connectUser: () => ((vendor.user = me), greet()),
    openConnection: jest.fn(greet),
    closeConnection: jest.fn(async () => {}),
    channel: () => channel,
    queryUsers: async () => ({ users: [{ id: 'me', pinned: ['Groups:new'] }] }),
    queryChannels: jest.fn(async () => [channel]),
    getMessage: jest.fn(),
    partialUpdateMessage: jest.fn(),
    sync: jest.fn(async () => ({ events: [] as HostedEvent[] })),
  };
  mockVendor = vendor;

  let app = { wake() {}, sleep() {} };
  const client = createChatClient(hostedService('key', ''), (wake, sleep) => ((app = { wake, sleep }), () => {}));
  await client.connectUser({ id: 'me' }, 'token');
  const chat = await client.channel('GroupsPaid', 'club').watch();
  const hide = chat.subscribe(() => {});
  const heard: string[] = [];
  client.on((event) => heard.push(event.name === 'connection.changed' ? `online ${event.online}` : event.name));

  const emit = (event: HostedEvent) => listener({ cid, created_at: at(50), ...event });
  async function reconnect() {
    emit({ type: 'connection.changed', online: false });
    await jest.advanceTimersByTimeAsync(1000);
  }
  const ids = () => chat.state.messages.map(({ id }) => id);
  return { vendor, channel, client, chat, hide, app, heard, emit, reconnect, ids };
}

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.clearAllTimers());

test.each<[string, Partial<HostedMessage>, boolean, number]>([
  ['a plain message', {}, true, 1],
  ['a thread reply', { parent_id: 'm1' }, false, 0],
  ['a thread reply also sent to the chat', { parent_id: 'm1', show_in_channel: true }, true, 1],
  ["another member's shadowed message", { shadowed: true }, false, 0],
  ['an own shadowed message', { shadowed: true, user: { id: 'me' } }, true, 0],
  ['a silent message', { silent: true }, true, 0],
])('%s, in a page, an event and a catch-up', async (_name, fields, isShown, unread) => {
  const { vendor, chat, emit, reconnect, ids } = await start([message(1), message(2, fields)]);
  emit({ type: 'message.new', message: message(3, fields) });
  expect(chat.state.unread).toBe(unread);
  vendor.sync.mockResolvedValue({ events: [{ type: 'message.new', message: message(4, fields) }] });
  await reconnect();
  expect(ids()).toEqual(isShown ? ['m1', 'm2', 'm3', 'm4'] : ['m1']);
});

const lost = { message: 'Network Error' };
const tooLong = { response: { status: 400 }, message: 'Error 4: SendMessage failed with error: "text is too long"' };
const forbidden = { response: { status: 403 }, message: 'SendMessage failed with error: "role user has no access"' };
const missing = { response: { status: 404 } };

test.each([
  ['a text that the service refuses', tooLong, missing, { status: 'failed', refusal: 'text is too long' }],
  ['a missing right', forbidden, missing, { status: 'failed', refusal: 'Something went wrong' }],
  ['a busy service', { response: { status: 503 } }, missing, { status: 'failed', refusal: undefined }],
  ['a dead line', lost, missing, { status: 'failed', refusal: undefined }],
  ['a line that dies before the reason is known', tooLong, lost, { status: 'failed', refusal: undefined }],
  ['an id that is known from an earlier attempt', tooLong, undefined, { status: 'received' }],
])('sending fails because of %s', async (_name, failure, onReading, shown) => {
  const { vendor, channel, chat } = await start();
  channel.sendMessage.mockRejectedValue(failure);
  if (onReading) vendor.getMessage.mockRejectedValue(onReading);
  else vendor.getMessage.mockResolvedValue({ message: message(9, { user: { id: 'me' } }) });
  await chat.sendMessage({ id: 'm9', text: 'Hello' }).catch(() => {});
  expect(chat.state.messages.at(-1)).toMatchObject({ id: 'm9', ...shown });
});

test('what is cut off while the member is away goes on when they are back, in order', async () => {
  const { vendor, channel, client, chat, app } = await start();
  const cutOffs: (() => void)[] = [];
  const hang = () => new Promise<never>((_, reject) => cutOffs.unshift(() => reject(lost)));
  const arrived: string[] = [];
  const arrive = async (id: string, text = id) => {
    await new Promise((done) => setTimeout(done, arrived.length ? 0 : 500));
    arrived.push(text);
    return { message: message(9, { id, text, user: { id: 'me' } }) };
  };
  channel.sendFile.mockImplementationOnce(hang).mockResolvedValue({ file: 'https://files.test/a.pdf' });
  channel.sendMessage.mockImplementationOnce(hang).mockImplementationOnce(hang);
  channel.sendMessage.mockImplementation(({ id }) => arrive(id));
  vendor.partialUpdateMessage.mockImplementationOnce(hang);
  vendor.partialUpdateMessage.mockImplementation((id, { set }) => arrive(id, set.text));
  const send = (id: string) => chat.sendMessage({ id, text: id });
  const edit = (text: string) => client.updateMessage({ ...chat.state.messages[0]!, text });
  const upload = chat.sendFile({ uri: 'file:///a.pdf', name: 'a.pdf', type: 'application/pdf' });
  const sent = [send('first'), send('second'), edit('edit')];
  await jest.advanceTimersByTimeAsync(0);

  app.sleep();
  cutOffs.forEach((cutOff) => cutOff());
  await jest.advanceTimersByTimeAsync(60_000);
  expect(chat.state.messages.slice(1)).toMatchObject([{ status: 'sending' }, { status: 'sending' }]);
  expect(arrived).toEqual([]);

  vendor.openConnection.mockRejectedValue(lost);
  app.wake();
  sent.push(send('third'), edit('later edit'));
  await jest.advanceTimersByTimeAsync(1000);
  expect(await upload).toMatchObject({ file: 'https://files.test/a.pdf' });
  expect(await Promise.all(sent)).toHaveLength(5);
  expect(arrived.filter((text) => !text.includes('edit'))).toEqual(['first', 'second', 'third']);
  expect(arrived.filter((text) => text.includes('edit'))).toEqual(['edit', 'later edit']);
});

test('muting and reloading the user keep the current pins and unread count', async () => {
  const { client, chat, emit } = await start();
  emit({ type: 'notification.mark_unread', total_unread_count: 9 });
  await client.reloadUser();
  await chat.mute();
  emit({ type: 'notification.channel_mutes_updated', me: { id: 'me', channel_mutes: [{ channel: { cid } }] } });
  expect(client.mutes).toEqual([cid]);
  await chat.unmute();
  expect(client).toMatchObject({ mutes: [], user: { pinned: ['Groups:new'], total_unread_count: 9 } });
});

test('a truncation empties the chat and keeps its rights', async () => {
  const { chat, emit, ids } = await start();
  emit({ type: 'channel.truncated', channel: { truncated_at: at(9), own_capabilities: [] } });
  expect(ids()).toEqual([]);
  expect(chat.state.rights).toMatchObject({ sendMessages: true, sendTypingEvents: true });
});

test.each([
  ['a lost membership', [], 'channel.changed'],
  ['a deletion, if the catch-up has one', [{ type: 'channel.deleted', cid }], 'channel.deleted'],
])('a chat that is missing after an outage is %s', async (_name, events, name) => {
  const { vendor, heard, reconnect } = await start();
  vendor.queryChannels.mockResolvedValue([]);
  vendor.sync.mockResolvedValue({ events });
  await reconnect();
  expect(heard).toEqual(['online false', name, 'online true']);
});

test.each([
  [400, ['m40'], 'online true'],
  [429, ['m1'], 'online false'],
  [503, ['m1'], 'online false'],
])('a catch-up that fails with %i leaves %j and is %s', async (status, shown, state) => {
  const { vendor, channel, heard, reconnect, ids } = await start();
  channel.state.latestMessages = [message(40)];
  vendor.sync.mockRejectedValue({ response: { status } });
  await reconnect();
  expect([ids(), heard.at(-1)]).toEqual([shown, state]);
});

test('a chat that no screen shows does not catch up, but is replaced when it is loaded again', async () => {
  const { vendor, channel, chat, hide, reconnect, ids } = await start();
  hide();
  await reconnect();
  expect(vendor.queryChannels).not.toHaveBeenCalled();
  channel.state.latestMessages = [message(40)];
  await chat.watch();
  expect(ids()).toEqual(['m40']);
});

test('a message that arrives during a catch-up counts as unread once', async () => {
  const { vendor, channel, chat, emit, reconnect } = await start();
  channel.state.latestMessages.push(message(2));
  channel.state.unreadCount = 1;
  channel.data.last_message_at = at(2);
  vendor.sync.mockImplementation(async () => {
    // Read on another phone, just before the last message.
    emit({ type: 'message.read', user: { id: 'me' }, created_at: at(3) });
    return { events: [{ type: 'message.new', message: message(4) }] };
  });
  await reconnect();
  emit({ type: 'message.new', message: message(4) });
  expect(chat.state.unread).toBe(1);
});

test('a catch-up on ten times the messages is about ten times the work', async () => {
  async function workFor(count: number) {
    const { vendor, reconnect, ids } = await start();
    const events = Array.from({ length: count }, (_, index) => ({ type: 'message.new', message: message(index + 2) }));
    vendor.sync.mockResolvedValue({ events });
    let visited = 0;
    const spies = (['map', 'filter', 'find', 'findLast', 'findLastIndex', 'every', 'some'] as const).map((name) => {
      const method = Array.prototype[name] as (...given: unknown[]) => unknown;
      return jest.spyOn(Array.prototype, name).mockImplementation(function (this: unknown[], ...given) {
        visited += this.length;
        return method.apply(this, given);
      });
    });
    await reconnect();
    for (const spy of spies) spy.mockRestore();
    expect(ids()).toHaveLength(count + 1);
    return visited;
  }
  expect((await workFor(5000)) / (await workFor(500))).toBeLessThan(12);
});

test('the socket stays closed in the background, even if it was just reopening', async () => {
  const { vendor, app, heard } = await start();
  app.sleep();
  app.wake();
  app.sleep();
  await jest.advanceTimersByTimeAsync(600_000);
  expect(vendor.openConnection).toHaveBeenCalledTimes(1);
  const [opened] = vendor.openConnection.mock.invocationCallOrder;
  expect(vendor.closeConnection.mock.invocationCallOrder.at(-1)).toBeGreaterThan(opened!);

  app.wake();
  await jest.advanceTimersByTimeAsync(0);
  expect(heard).toEqual(['online false', 'online true']);
});

test('an upload reports progress, and fails after a minute without any', async () => {
  const { channel, chat } = await start();
  channel.sendFile.mockReturnValue(new Promise(() => {}));
  const [onProgress, onError] = [jest.fn(), jest.fn()];
  chat.sendFile({ uri: 'file:///a.pdf', name: 'a.pdf', type: 'application/pdf' }, { onProgress }).catch(onError);
  await jest.advanceTimersByTimeAsync(50_000);
  channel.sendFile.mock.calls[0][4].onUploadProgress({ loaded: 1, total: 4 });
  await jest.advanceTimersByTimeAsync(50_000);
  expect(onProgress.mock.calls).toEqual([[0.25]]);
  expect(onError).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(10_000);
  expect(onError).toHaveBeenCalled();
});
