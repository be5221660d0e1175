import { kinds } from '@/features/chats/kinds';

import { roleOf } from '../role';
import { rightsIn, shortcutsOf } from './rules';
import { areTooLarge, attachmentsOf, isBlocked, numberOfUploads, stateAfter, type Upload } from './uploads';

const as = (userId: string, channelRole?: string, ownsCommunity = false) =>
  roleOf({ userId, creatorId: 'creator', channelRole, ownsCommunity });

const all = { sendMessages: true, sendFiles: true, sendLinks: true, sendTypingEvents: true, skipSlowMode: true };
const none = {
  sendMessages: false,
  sendFiles: false,
  sendLinks: false,
  sendTypingEvents: false,
  skipSlowMode: false,
};

test.each([
  ['channel', as('creator', 'channel_member'), none, true],
  ['channel', as('other', 'channel_moderator'), none, true],
  ['channel', as('other', 'channel_owner', true), all, false],
  ['channel', as('creator'), all, false],
  ['group', as('other', 'channel_member'), all, true],
  ['group', as('creator', 'channel_owner'), none, false],
  ['group', as('other'), all, false],
  ['direct', as('other', 'channel_member'), none, false],
] as const)('who writes in a %s: %j', (kind, role, granted, writes) =>
  expect(rightsIn(kinds[kind], role, granted).sendMessages).toBe(writes),
);

test('in the configured creator-only chat, only the creator can start polls', () => {
  const hasPoll = (userId: string, id: string) =>
    shortcutsOf(as(userId, 'channel_moderator', true), { id }, 'one').poll;
  expect([hasPoll('creator', 'one'), hasPoll('other', 'one'), hasPoll('other', 'two')]).toEqual([true, false, true]);
});

const file = (name: string, type: string, size = 1) => ({ uri: `file:///${name}`, name, type, size });
const entry = (source: Upload['source'], name: string, type: string, state: Upload['state'] = 'UPLOADED'): Upload => ({
  ...{ id: name, source, state, progress: 1, url: `https://files.example/${name}` },
  file: file(name, type),
});

test('attachments list pictures before files, keep each file’s type and skip failed uploads', () => {
  const uploads = [
    entry('file', 'a.mp3', 'audio/mpeg'),
    entry('file', 'b.png', 'image/png'),
    entry('image', 'c.jpg', 'image/jpeg'),
    entry('file', 'd.mp4', 'video/mp4'),
    entry('file', 'e', ''),
    entry('file', 'f.pdf', 'application/pdf', 'UPLOAD_FAILED'),
    entry('file', 'g.exe', '', 'NOT_SUPPORTED'),
  ];
  expect(attachmentsOf(uploads)).toMatchObject([
    { type: 'image', fallback: 'c.jpg', image_url: 'https://files.example/c.jpg' },
    { type: 'audio', title: 'a.mp3', asset_url: 'https://files.example/a.mp3' },
    { type: 'image', fallback: 'b.png' },
    { type: 'video', title: 'd.mp4' },
    { type: 'file', title: 'e', mime_type: undefined },
  ]);
  expect(numberOfUploads(uploads)).toBe(6);
});

test('files are rejected above 100 MB in total, or if the chat service blocks their type', () => {
  const MB = 1024 * 1024;
  expect(areTooLarge([file('a', '', 100 * MB)])).toBe(false);
  expect(areTooLarge([file('a', '', 60 * MB), file('b', '', 60 * MB)])).toBe(true);

  const config = { blocked_file_extensions: ['.exe'], blocked_mime_types: ['text/html'] };
  const files = [file('a.exe', ''), file('page', 'text/html'), file('a.pdf', 'application/pdf')];
  expect(files.map((one) => isBlocked(one, config))).toEqual([true, true, false]);
  expect(stateAfter(new Error('File extension .svg is not supported'))).toBe('NOT_SUPPORTED');
  expect(stateAfter(new Error('Timed out'))).toBe('UPLOAD_FAILED');
});
