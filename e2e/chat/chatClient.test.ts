// These tests use only the client interface, so they apply to both services.
import { randomUUID } from 'node:crypto';

import type { ChatChannel, ChatClient } from '../../src/platform/chat/client';
import { expect } from '../app';
import { test, textsOf } from '../helpers/chatClients';

test.describe.configure({ mode: 'serial' });

async function meet([one, other]: [ChatClient, ChatClient]) {
  const members = [one.user!.id, other.user!.id];
  const mine = await one.channel('messaging', { members }).watch();
  return [mine, await other.channel('messaging', mine.id).watch()] as const;
}

const find = ({ state }: ChatChannel, id: string) => state.messages.find((message) => message.id === id);

test('what one member sends, edits, reacts to, pins and deletes reaches the other', async ({ pair }) => {
  const [one, other] = pair;
  const [mine, theirs] = await meet(pair);
  const id = randomUUID();
  const sending = mine.sendMessage({ id, text: 'Hello', community_id: 'c1' });
  expect(find(mine, id)?.status).toBe('sending');
  const sent = await sending;
  const reply = await theirs.sendMessage({ text: 'Hello yourself', quoted_message_id: id });
  await expect.poll(() => find(theirs, id)).toMatchObject({ text: 'Hello', status: 'received', community_id: 'c1' });

  await one.updateMessage({ ...sent, text: 'Good morning' });
  await expect.poll(() => find(theirs, reply.id)?.quoted_message?.text).toBe('Good morning');

  const untouched = find(theirs, reply.id);
  await mine.sendReaction(id, { type: 'like' });
  await expect.poll(() => find(theirs, id)).toMatchObject({ reaction_counts: { like: 1 }, own_reactions: [] });
  expect(find(mine, id)?.own_reactions).toMatchObject([{ type: 'like' }]);
  expect(find(theirs, reply.id)).toBe(untouched);

  await other.pinMessage(id);
  await expect.poll(() => mine.state.pinnedMessages.at(-1)?.id).toBe(id);
  expect((await mine.search({ pinned: true })).results.map(({ message }) => message.id)).toContain(id);

  await one.deleteMessage(id);
  await expect.poll(() => find(theirs, id)?.type).toBe('deleted');
  expect(find(theirs, reply.id)?.quoted_message?.type).toBe('deleted');
  expect(theirs.state.pinnedMessages.map((message) => message.id)).not.toContain(id);
});

test('a chat is a single object, counts unread messages, and deduplicates resent ones', async ({ pair }) => {
  const [one, other] = pair;
  const [mine, theirs] = await meet(pair);
  const members = [other.user!.id, one.user!.id];
  expect(one.channel('messaging', mine.id)).toBe(mine);
  expect(one.channel('messaging', { members })).toBe(mine);
  expect((await other.queryChannels({ distinct: true, members }))[0]).toBe(theirs);

  await theirs.markRead();
  const message = { id: randomUUID(), text: randomUUID() };
  await mine.sendMessage(message);
  await mine.sendMessage(message);
  await expect.poll(() => [theirs.state.unread, other.user!.total_unread_count]).toEqual([1, 1]);
  for (const chat of [mine, theirs]) expect(textsOf(chat).filter((text) => text === message.text)).toHaveLength(1);

  await theirs.markRead();
  await expect.poll(() => [theirs.state.unread, other.user!.total_unread_count]).toEqual([0, 0]);
  await expect.poll(() => mine.state.read[other.user!.id]! >= find(mine, message.id)!.created_at).toBe(true);
});

test('a muted chat counts nothing and stays hidden; unmuted, it returns with its next message', async ({ pair }) => {
  const [one] = pair;
  const [mine, theirs] = await meet(pair);
  await mine.mute();
  expect([mine.muteStatus().muted, one.mutes]).toEqual([true, [mine.cid]]);

  const { cid } = mine;
  await mine.markRead();
  await mine.hide();
  const { id } = await theirs.sendMessage({ text: 'While muted' });
  await expect.poll(() => find(mine, id)).toBeDefined();
  expect([mine.data!.hidden, mine.state.unread, one.user!.total_unread_count]).toEqual([true, 0, 0]);
  await mine.unmute();
  await expect.poll(() => one.mutes).toEqual([]);

  expect(await one.queryChannels({ cid })).toHaveLength(0);
  expect(await one.queryChannels({ cid, $or: [{ hidden: true }, { hidden: false }] })).toHaveLength(1);
  await theirs.sendMessage({ text: 'Still there?' });
  expect(await one.queryChannels({ cid })).toHaveLength(1);
});
