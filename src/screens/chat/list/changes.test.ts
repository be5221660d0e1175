import { createChatClient } from '@/platform/chat/chatClient';
import type { Service } from '@/platform/chat/service';
import { chatClient } from '@/state/chat/chatConnection';

import { setPinned } from './changes';

jest.mock('@/api', () => ({ ...jest.requireActual('@/api'), asPromise: async () => ({}) }));

test('a saved pin or unpin holds when reloading the user fails', async () => {
  const service: Partial<Service> = {
    open: async () => ({ user: { id: 'me', pinned: ['Groups:a'], total_unread_count: 0 }, mutes: [], at: '' }),
    call: () => Promise.reject(new Error('Offline')),
  };
  const client = createChatClient(() => service as Service);
  await client.connectUser({ id: 'me' }, 'token');
  chatClient.set(client);

  expect(await setPinned(client.channel('Groups', 'b'), true)).toBe(true);
  expect(await setPinned(client.channel('Groups', 'a'), false)).toBe(true);
  expect(client.user!.pinned).toEqual(['Groups:b']);
});
