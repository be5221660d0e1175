import type { Page } from '@playwright/test';

import { post, type StoredPost } from '../../sample-backend/posts/store';
import type { SampleBackend } from '../../sample-backend/server';
import type { ActivityRequest, PostDraft } from '../../src/api/community/posts';
import { button, enter, expect, field, members, pickFile } from '../app';
import { save } from './forms';

export const topRow = (page: Page) => page.getByTestId('feed-row').first();

/** Seeds the spaces General, News and Jobs with only these posts by the creator. */
export function begin(backend: SampleBackend, ...posts: Partial<StoredPost>[]) {
  backend.reset('threeSpaces');
  backend.state.posts = posts.map(post);
  backend.state.feed = { events: [], banners: [], offerings: [], testimonials: [] };
}

export async function compose(page: Page, tile: string) {
  await button(page, 'Create').click();
  await button(page, tile).click();
  await expect(page.getByText(`Share a ${tile}`)).toBeVisible();
  await expect(page.getByRole('dialog', { name: 'Create' })).toHaveCount(0);
}

export async function enterAndCompose(page: Page, tile: string, member = members.creator) {
  await enter(page, member);
  await compose(page, tile);
}

/** Fills and saves the open form for a new feed. */
export async function createFeed(page: Page, name: string) {
  await field(page, 'Feed Name').fill(name);
  await field(page, 'Feed Description').fill('For everything that has no place of its own yet');
  await pickFile(page, 'Upload cover image');
  await button(page, 'Remove cover image').waitFor();
  await expect(page.getByLabel('Uploading cover image')).toBeHidden();
  await save(page);
  await button(page, 'DONE').click();
}

/** Opens the editor of the feed's one post. */
export async function enterAndEdit(page: Page) {
  await enter(page, members.creator);
  await button(page, 'Post menu').click();
  await button(page, 'Edit Post').click();
}

/** Toggles these feeds, then closes the picker with its close button. */
export async function flipFeeds(page: Page, ...names: string[]) {
  await button(page, /^Posting to/).click();
  for (const name of names) await page.getByRole('checkbox', { name }).click();
  await button(page, 'Close').click();
  await expect(page.getByText('Post in feed/s')).toBeHidden();
}

export async function choose(page: Page, opener: string | RegExp, choice: string) {
  await button(page, opener).click();
  await page.getByRole('radio', { name: choice, exact: true }).click();
  await expect(page.getByRole('radio')).toHaveCount(0);
}

/** The body of the last call of this function. */
export const sent = (backend: SampleBackend, name: string) =>
  backend.callsOf(name).at(-1)?.body as ActivityRequest<PostDraft>;

/** Fails the request with a message, then without one. Both must show an error and leave the button usable. */
export async function refuseTwice(page: Page, backend: SampleBackend, name: string, label: string) {
  backend.next(name, { status: 400, body: { message: 'Too long' } }, { status: 500 });
  for (const text of ['Too long', 'Something went wrong']) {
    await button(page, label).click();
    await expect(page.getByText(text)).toBeVisible();
  }
}

/** Tracks the page's microphone streams. Returns a function that checks whether one is still live. */
export async function watchMicrophone(page: Page) {
  await page.addInitScript(() => {
    const tracks: MediaStreamTrack[] = [];
    const ask = navigator.mediaDevices.getUserMedia.bind(navigator.mediaDevices);
    navigator.mediaDevices.getUserMedia = async (wanted) => {
      const stream = await ask(wanted);
      tracks.push(...stream.getTracks());
      return stream;
    };
    Object.assign(window, { isListening: () => tracks.some(({ readyState }) => readyState === 'live') });
  });
  return () => page.evaluate<boolean>('isListening()');
}
