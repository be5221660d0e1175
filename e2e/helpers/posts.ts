import type { Locator, Page } from '@playwright/test';

import { post } from '../../sample-backend/posts/store';
import type { SampleBackend } from '../../sample-backend/server';
import { button, dialogOf, enter, expect, open } from '../app';

export const REFUSED = { status: 400, body: { message: 'Not today' } };

/** Signs in with only these sample posts in the feed. */
export async function enterWith(page: Page, backend: SampleBackend, number: string, ...ids: string[]) {
  backend.reset('plainFeed');
  backend.state.posts = backend.state.posts.filter(({ activity_id }) => ids.includes(activity_id));
  await enter(page, number);
  await expect(button(page, /^Comment\b/).first()).toBeVisible();
}

/** Only the card of the offering with this id, after these posts and as many short ones as it needs above it. */
export function withCard(backend: SampleBackend, id: string, ...posts: Parameters<typeof post>[0][]) {
  const { feed } = backend.state;
  feed.offerings = feed.offerings.filter(({ _id }) => _id === id);
  const short = Array.from({ length: 8 }, (_, index) => ({ caption: `Post ${index + 1}` }));
  backend.state.posts = [...posts, ...short].map(post);
}

/** Opens a post the way a link or notification does. */
export const openPost = (page: Page, activity_id: string, more = {}) =>
  open(page, 'CommentsScreen', { currentItem: { activity_id }, fromReport: true, ...more });

/** Presses a row of the open menu and, if given, a button of the confirmation dialog. */
export async function choose(page: Page, row: string, answer?: string) {
  await button(page, row).click();
  if (answer) await button(dialogOf(page), answer).click();
  await expect(page.getByLabel('Bottom sheet backdrop')).toHaveCount(0);
}

/** The rows' texts in visual order, regardless of DOM order. */
export const fromTop = (rows: Locator) =>
  rows.evaluateAll((all) =>
    all
      .map((row) => ({ top: row.getBoundingClientRect().top, text: row.textContent ?? '' }))
      .filter(({ top }) => top > -100_000)
      .sort((a, b) => a.top - b.top)
      .map(({ text }) => text),
  );

export const holding = (...texts: string[]) => texts.map((text) => expect.stringContaining(text));
