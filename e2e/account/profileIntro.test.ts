import { truncateSync, writeFileSync } from 'node:fs';

import { enter, expect, members, open, pickFile, test } from '../app';

const reader = ({ members: all }: { members: { id: string }[] }) => all.find(({ id }) => id === 'member-reader')!;

test('pictures are removed and added, up to five; a failed save keeps them', async ({ page, backend }) => {
  const saved = (imgid: number) => ({ uri: 'file:///old.jpg', url: `/media/picture.jpg?${imgid}`, imgid });
  Object.assign(reader(backend.state), { intro: { type: 'images', imagesArray: [1, 2, 3, 4].map(saved) } });
  await enter(page, members.reader);
  backend.next('fetchUserSettings', { status: 500, body: { message: 'No intro today' } });
  await open(page, 'ProfileIntroSettings');
  await expect(page.getByText('No intro today')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Save' })).toHaveCount(0);
  await page.getByRole('button', { name: 'Try again' }).click();

  await page.getByRole('button', { name: 'Remove picture 1' }).click();
  const answer = backend.hold('uploadUserIntroPic');
  await pickFile(page, 'Add a picture');
  await expect(page.getByText('Do not close this screen')).toBeVisible();
  answer();
  await expect(page.getByRole('button', { name: 'Remove picture 4' })).toBeVisible();
  await page.getByRole('button', { name: 'Remove picture 3' }).click();

  backend.next('uploadProfileIntroSettings', { status: 500, body: { message: 'Not now' } });
  await page.getByRole('button', { name: 'Save' }).click();
  await expect(page.getByText('Not now')).toBeVisible();
  await page.getByRole('button', { name: 'Save' }).click();
  await expect(page.getByText('Successfully updated your preferences!')).toBeVisible();
  const address = expect.stringMatching(/^http.*picture\.jpg/);
  expect(backend.callsOf('uploadProfileIntroSettings')[1]!.body).toEqual({
    type: 'images',
    imagesArray: [2, 3, 4].map((imgid) => ({ uri: address, imgid })),
  });

  await page.getByRole('button', { name: 'OK' }).last().click();
  for (const count of [4, 5]) {
    await pickFile(page, 'Add a picture');
    await expect(page.getByRole('button', { name: `Remove picture ${count}` })).toBeVisible();
  }
  await page.getByRole('button', { name: 'Add a picture' }).click();
  await expect(page.getByText('Maximum 5 images allowed!')).toBeVisible();
});

test('a video replaces the pictures', async ({ page, backend }, testInfo) => {
  await enter(page, members.reader);
  await open(page, 'ProfileIntroSettings');
  await page.getByText('Video', { exact: true }).click();

  const large = testInfo.outputPath('large.mp4');
  writeFileSync(large, '');
  truncateSync(large, 100 * 1024 * 1024 + 1);
  await pickFile(page, 'Click to upload video', large);
  await expect(page.getByText('Maximum 100mb video file allowed!')).toBeVisible();
  backend.next('uploadUserIntroVideo', { status: 500 });
  await pickFile(page, 'Click to upload video', 'sample-backend/media/video.mp4');
  await expect(page.getByText('Unable to upload video. Please try again later')).toBeVisible();
  await pickFile(page, 'Click to upload video', 'sample-backend/media/video.mp4');
  await expect(page.getByRole('button', { name: 'Play' })).toBeVisible();
  await page.getByRole('button', { name: 'Save' }).click();
  await page.getByRole('button', { name: 'OK' }).last().click();
  const video = expect.stringMatching(/upload\.mp4$/);
  expect(backend.callsOf('uploadProfileIntroSettings')[0]!.body).toEqual({ type: 'video', video });

  await page.getByRole('button', { name: 'Back' }).click();
  await open(page, 'ProfileIntroSettings');
  await expect(page.getByRole('radio', { name: 'Video' })).toBeChecked();
  await page.getByRole('button', { name: 'Remove the video' }).click();
  await expect(page.getByRole('button', { name: 'Click to upload video' })).toBeVisible();
});
