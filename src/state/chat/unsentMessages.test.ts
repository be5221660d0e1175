import type { ChatClient } from '@/platform/chat/client';

import { session } from '../auth/session';
import { openKeptTexts } from '../keptTexts';
import { keepUnsentMessages } from './unsentMessages';

test('what the last run was sending goes out before what is written now', () => {
  session.set({ member: 'me', commData: 'here' });
  const status = 'sending';
  const created_at = new Date().toISOString();
  openKeptTexts('unsentMessages').keep(
    'Groups:club',
    ['first', 'second'].map((id) => ({ id, status, created_at, attachments: [] })),
  );
  const sent: string[] = [];
  const send = async ({ id }: { id: string }) => void sent.push(id);
  const chat = { state: { messages: [] }, setLocalMessage() {}, readMessage: async () => undefined, sendMessage: send };
  keepUnsentMessages({ channel: () => chat, on() {} } as unknown as ChatClient);
  void send({ id: 'new' });
  expect(sent).toEqual(['first', 'second', 'new']);
});
