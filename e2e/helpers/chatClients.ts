import { WebSocket } from 'ws';

import { chatTokenOf } from '../../sample-backend/chat/sockets';
import { createChatClient } from '../../src/platform/chat/chatClient';
import type { ChatChannel, ChatClient } from '../../src/platform/chat/client';
import type { OnWake } from '../../src/platform/chat/connection';
import { hostedService } from '../../src/platform/chat/hosted';
import { localService } from '../../src/platform/chat/local';
import { test as base } from '../app';

// Node 20 has no global WebSocket.
Object.assign(globalThis, { WebSocket });

const key = process.env.CHAT_KEY;

/** Two members of the hosted service, as "id:token,id:token". */
const hosted = key && process.env.CHAT_TEST_MEMBERS?.split(',').map((member) => member.split(':'));

type Connect = (id: string, options?: { token?: string; onWake?: OnWake }) => Promise<ChatClient>;

/** Fixtures for chat clients without the app. `pair` uses the hosted service if its members are configured. */
export const test = base.extend<{ connect: Connect; pair: [ChatClient, ChatClient] }>({
  async connect({ baseURL }, use) {
    const clients: ChatClient[] = [];
    await use(async (id, { token = chatTokenOf(id), onWake } = {}) => {
      const isHosted = hosted && hosted.some(([member]) => member === id);
      const client = createChatClient(
        isHosted ? hostedService(key, process.env.CHAT_URL ?? '') : localService(baseURL!),
        onWake,
      );
      clients.push(client);
      await client.connectUser({ id }, token);
      return client;
    });
    await Promise.all(clients.map((client) => client.disconnectUser()));
  },
  async pair({ connect }, use) {
    const members = hosted || [['member-asha'], ['member-rohan']];
    const [first, second] = await Promise.all(members.map(([id, token]) => connect(id!, { token })));
    await use([first!, second!]);
  },
});

export const textsOf = ({ state }: ChatChannel) =>
  state.messages.filter(({ type }) => type !== 'deleted').map(({ text }) => text);
