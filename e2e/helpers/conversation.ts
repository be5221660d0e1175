// Helpers for the conversation tests.
import type { Page } from '@playwright/test';

import { addMessage, removeMembers } from '../../sample-backend/chat/changes';
import { findChat } from '../../sample-backend/chat/store';
import type { SampleBackend } from '../../sample-backend/server';
import { button, expect } from '../app';

export const composer = (page: Page) => page.getByRole('textbox', { name: 'Message', exact: true });

export const bubbles = (page: Page) => page.getByTestId('message').filter({ visible: true });

export const bubble = (page: Page, text: string | RegExp) => bubbles(page).filter({ hasText: text });

export async function write(page: Page, text: string) {
  await composer(page).fill(text);
  await button(page, 'Send').click();
}

export async function fromMenu(page: Page, text: string, entry: string) {
  await bubble(page, text).getByText(text).click({ button: 'right' });
  await page.getByRole('menuitem', { name: entry }).click();
  await expect(page.getByRole('menuitem')).toHaveCount(0);
}

export const chatOf = ({ state }: SampleBackend, id: string) => findChat(state, id)!;

/** Removes everybody from the chat except its creator and these members. */
export function keepMembers(backend: SampleBackend, id: string, ...kept: string[]) {
  const chat = chatOf(backend, id);
  const others = [...chat.members.keys()].filter((one) => one !== chat.data.created_by_id && !kept.includes(one));
  removeMembers(backend.state, chat, others);
}

/** Adds a message from the community's creator directly on the backend. */
export const creatorSays = (backend: SampleBackend, id: string, text: string) =>
  addMessage(backend.state, chatOf(backend, id), backend.state.community.createdBy, { text });

export const storedWith = (backend: SampleBackend, id: string, text: string) =>
  chatOf(backend, id).messages.filter((message) => message.text === text);
