import { chatTypeOf } from './resolveTarget';

test.each([
  ['host/jc/', 'BroadcastChannel'],
  ['host/jcp/', 'BroadcastChannelPaid'],
  ['jcp.example/jg/', 'Groups'],
  ['host/jgp/', 'GroupsPaid'],
  ['host/g/', undefined],
  [undefined, undefined],
])('a chat with the prefix %s has the type %s', (prefix, type) => {
  expect(chatTypeOf(prefix)).toBe(type);
});
