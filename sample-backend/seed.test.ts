/** @jest-environment node */
import { existsSync } from 'node:fs';
import { join } from 'node:path';

import { expect, test } from '@jest/globals';

import { createState } from './state';

const state = createState();

test('every picture and file in the seed exists, and none is the test picture', () => {
  const json = JSON.stringify(state, (_key, value) => (value instanceof Map ? [...value] : value));
  const files = new Set(json.match(/(?<=")\/media\/[\w-]+\.\w+/g));
  expect([...files].filter((file) => !existsSync(join(__dirname, file)))).toEqual([]);
  expect(files).not.toContain('/media/picture.jpg');
});

test('no chat message is repeated', () => {
  const texts = [...state.chat.chats.values()].flatMap(({ messages }) => messages.map(({ text }) => text));
  expect(texts.filter((text, index) => text && texts.indexOf(text) !== index)).toEqual([]);
});
