import { readFileSync } from 'node:fs';

import type { Page } from '@playwright/test';

import { cast } from '../../sample-backend/account/cast';
import { changeData, setRole } from '../../sample-backend/chat/changes';
import { button, enter, expect, type Files, members, open, pickFile, test } from '../app';
import { bubble, chatOf, composer, storedWith, write } from '../helpers/conversation';

const pdf = (name: string) => ({ name: `${name}.pdf`, mimeType: 'application/pdf', buffer: Buffer.from(name) });
const pdfs = (names: string) => [...names].map(pdf);
const entries = (page: Page) => page.getByTestId('upload');

async function attach(page: Page, files: Files, source = 'Files') {
  await button(page, 'Attach').click();
  await pickFile(page, source, files);
}

async function enterGroup(page: Page, member = members.reader, channelID = 'group-2') {
  await enter(page, member);
  await open(page, 'GroupChat', { channelID });
}

test('sending is blocked during an upload, and attachments are limited to ten', async ({ page, backend }) => {
  await enterGroup(page);
  const arrive = backend.hold('chat.sendFile');
  await attach(page, pdfs('a'));
  await expect(page.getByRole('progressbar', { name: 'Uploading a.pdf' })).toBeVisible();
  await write(page, 'hello');
  await expect(composer(page)).toHaveValue('hello');
  await expect(entries(page)).toHaveCount(1);
  arrive();

  await attach(page, pdfs('bcdefg'));
  await expect(entries(page)).toHaveCount(7);
  await attach(page, pdfs('hijkl'));
  await expect(entries(page)).toHaveCount(10);
  await button(page, 'OK').click();
  await expect(page.getByText('Maximum number of files reached')).toBeHidden();

  let hasOpened = false;
  page.on('filechooser', () => (hasOpened = true));
  await button(page, 'Attach').click();
  await button(page, 'Files').click();
  await expect(page.getByText('Maximum number of files reached')).toBeVisible();
  expect(hasOpened).toBe(false);
  expect(backend.callsOf('chat.sendMessage')).toEqual([]);

  await expect(entries(page).getByRole('progressbar')).toHaveCount(0);
  await button(page, 'Send').click();
  await expect.poll(() => storedWith(backend, 'group-2', 'hello')[0]?.attachments).toHaveLength(10);
  await expect(entries(page)).toHaveCount(0);
});

test('a failed upload stays and can be retried; a blocked file is never sent', async ({ page, backend }) => {
  const seeded = chatOf(backend, 'group-2').messages.length;
  await enterGroup(page);
  backend.next('chat.sendFile', { status: 500 });
  await attach(page, pdfs('a'));
  await expect(button(page, 'Retry a.pdf')).toBeVisible();
  await attach(page, [pdf('b'), { ...pdf('c'), name: 'c.exe' }]);
  await expect(page.getByText('Not supported')).toBeVisible();
  await expect(entries(page).getByRole('progressbar')).toHaveCount(0);
  await write(page, 'Two of three');
  await expect(bubble(page, 'Two of three')).toContainText('b.pdf');

  await button(page, 'Remove c.exe').click();
  await button(page, 'Retry a.pdf').click();
  await expect(entries(page).getByRole('progressbar')).toHaveCount(0);
  await button(page, 'Send').click();
  const titles = () =>
    chatOf(backend, 'group-2')
      .messages.slice(seeded)
      .map((kept) => kept.attachments.map(({ title }) => title));
  await expect.poll(titles).toEqual([['b.pdf'], ['a.pdf']]);
  expect(backend.callsOf('chat.sendFile')).toHaveLength(3);
});

test("the empty composer has the owner's shortcuts; with a photo it has only send", async ({ page, backend }) => {
  const expectButtons = async (...shown: string[]) => {
    for (const name of ['Record voice message', 'Send a locked message', 'Send a poll', 'Send']) {
      await expect(button(page, name)).toBeVisible({ visible: shown.includes(name) });
    }
  };
  await enterGroup(page, members.creator, 'group-support-paid');
  await expectButtons('Record voice message', 'Send a poll');
  await open(page, 'GroupChat', { channelID: 'group-2' });
  await expectButtons('Record voice message', 'Send a locked message', 'Send a poll');

  await attach(page, 'sample-backend/media/picture-2.jpg', 'Photo Library');
  await expectButtons('Send');
  await expect(entries(page).getByRole('progressbar')).toHaveCount(0);
  await button(page, 'Send').click();
  await expect
    .poll(() => storedWith(backend, 'group-2', '')[0]?.attachments)
    .toMatchObject([{ type: 'image', fallback: 'picture-2.jpg', original_width: 960, original_height: 640 }]);

  await page.evaluate('localStorage.clear()');
  await enterGroup(page, members.moderator, 'group-free');
  await expectButtons('Record voice message');
});

test('the field grows up to five lines', async ({ page }) => {
  await enterGroup(page);
  const heightWith = async (lines: number) => {
    await composer(page).fill(Array(lines).fill('line').join('\n'));
    return (await composer(page).boundingBox())!.height;
  };
  const [one, four, five, nine] = [await heightWith(1), await heightWith(4), await heightWith(5), await heightWith(9)];
  expect([one < four, four < five, five === nine]).toEqual([true, true, true]);
});

test('a dictated message is sent without the characters that iPhones leave in it', async ({ page, backend }) => {
  await enterGroup(page);
  await write(page, 'Good \uFFFCmorning');
  await expect.poll(() => storedWith(backend, 'group-2', 'Good morning')).toHaveLength(1);
});

test('in slow mode a member waits before the next message, and a moderator does not', async ({ page, backend }) => {
  const chat = chatOf(backend, 'group-2');
  changeData(backend.state, chat, { cooldown: 3 });
  await enterGroup(page);
  await write(page, 'One');
  await expect(page.getByRole('timer')).toHaveText(/^[123]$/);
  await composer(page).fill('Two');
  await composer(page).press('Enter');
  await expect(composer(page)).toHaveValue('Two');
  await button(page, 'Send').click();
  await expect.poll(() => storedWith(backend, 'group-2', 'Two')).toHaveLength(1);

  changeData(backend.state, chat, { cooldown: 60 });
  await expect(page.getByRole('timer')).toBeVisible();
  setRole(backend.state, chat, cast.kabir, 'channel_moderator');
  await write(page, 'Three');
  await expect.poll(() => storedWith(backend, 'group-2', 'Three')).toHaveLength(1);
});

test('of several photos the readable ones are attached, and the others counted', async ({ page }) => {
  await enterGroup(page);
  const broken = { name: 'broken.jpg', mimeType: 'image/jpeg', buffer: Buffer.from('no picture') };
  const photo = { ...broken, name: 'walk.jpg', buffer: readFileSync('sample-backend/media/picture.jpg') };
  await attach(page, [photo, broken, { ...photo, name: 'dog.jpg' }], 'Photo Library');
  await expect(page.getByText("1 photo couldn't be read")).toBeVisible();
  await expect(entries(page)).toHaveCount(2);
});
