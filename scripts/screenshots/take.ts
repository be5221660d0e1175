// Renews the README's screenshots and its table of sample members: `npm run screenshots`.
import { readFileSync, writeFileSync } from 'node:fs';

import type { Page } from '@playwright/test';
import { format } from 'prettier';

import { chatRow, enter, expect, members, open, test } from '../../e2e/app';
import { SIGN_INS } from '../../sample-backend/account/cast';

async function save(page: Page, name: string) {
  // Pictures outside the viewport are lazy and never load.
  await page.waitForFunction(() =>
    [...document.images].every((image) => {
      const { top, bottom } = image.getBoundingClientRect();
      return image.complete || bottom <= 0 || top >= innerHeight;
    }),
  );
  // Pictures fade in and lists settle without a signal to wait for.
  await page.waitForTimeout(2000);
  // Playwright's own screenshots can't be WebP, which is much smaller.
  const client = await page.context().newCDPSession(page);
  const clip = { x: 0, y: 0, ...page.viewportSize()!, scale: 1.5 };
  const { data } = await client.send('Page.captureScreenshot', { format: 'webp', quality: 85, clip });
  writeFileSync(`docs/${name}.webp`, data, 'base64');
}

test('screenshots', async ({ page, backend }) => {
  // With several events the strip could be captured mid-slide.
  backend.state.feed.events.length = 1;
  await enter(page, members.reader);
  await expect(page.getByRole('button', { name: /^Banner 1/ })).toBeVisible();
  await save(page, 'feed');

  await page.getByRole('tab', { name: 'Store' }).click();
  await expect(page.getByText('Everything for a year')).toBeVisible();
  await save(page, 'store');

  await page.getByRole('tab', { name: 'Chats' }).click();
  await expect(chatRow(page, 'Investors lounge')).toBeVisible();
  await save(page, 'chats');

  await chatRow(page, 'Investors lounge').click();
  await expect(page.getByTestId('message').last()).toBeVisible();
  await save(page, 'conversation');

  await open(page, 'ChannelChat', { channelID: 'channel-paid' });
  await expect(page.getByText('Channel creator')).toBeVisible();
  await save(page, 'paywall');

  await open(page, 'CoursePreview', { refCode: 'first-portfolio' });
  await expect(page.getByText('BUY NOW')).toBeVisible();
  await save(page, 'course');
});

test('sample members', async () => {
  const rows = SIGN_INS.map(({ number, name, goodFor }) => `| ${number} | ${name} | ${goodFor} |\n`).join('');
  const readme = readFileSync('README.md', 'utf8').replace(/(^\| Number .*\n.*\n)(\|.*\n)*/m, `$1${rows}`);
  writeFileSync('README.md', await format(readme, { parser: 'markdown' }));
});
