// Helpers shared by the message bubble and voice message tests.
import type { Locator, Page } from '@playwright/test';

import { addMessage } from '../../sample-backend/chat/changes';
import { everyKind, type Said } from '../../sample-backend/chat/talk';
import type { SampleBackend } from '../../sample-backend/server';
import { enter, expect, members, open } from '../app';
import { bubbles, chatOf } from './conversation';

export const kinds = everyKind('');

const routeOf = (id: string) =>
  id.startsWith('channel') ? 'ChannelChat' : id.startsWith('group') ? 'GroupChat' : 'DirectChat';

/** Replaces the chat's messages with these. The sender is the creator unless `user_id` is set. */
export function fill(backend: SampleBackend, id: string, ...messages: (Said | undefined)[]) {
  const chat = chatOf(backend, id);
  chat.messages = [];
  return messages.map((said) =>
    addMessage(backend.state, chat, said?.user_id ?? backend.state.community.createdBy, structuredClone(said ?? {})),
  );
}

export async function openChat(page: Page, channelID: string, member = members.reader) {
  await enter(page, member);
  await open(page, routeOf(channelID), { channelID });
  await expect(bubbles(page).last()).toBeVisible();
}

/** Holds the mouse button down until `shown` is visible. */
export async function hold(target: Locator, shown: Locator) {
  await target.hover();
  await target.page().mouse.down();
  await expect(shown).toBeVisible();
  await target.page().mouse.up();
}
