import type { Page } from '@playwright/test';

import type { LessonProgressUpdate } from '../../src/api/account/courses';
import { bodiesOf, button, enter, field, members, pickFile } from '../app';
import { checkOut, pay } from '../helpers/checkout';
import { save } from '../helpers/forms';
import { expect, goBack, openFromStore, startOffering, switchTo, test } from './steps';

const COURSE = 'Gold without the glitter';
const LESSON = 'Why gold';

async function createCourse(page: Page) {
  await startOffering(page, 'Courses');
  await button(page, 'Upload your course cover image/trailer').click();
  await pickFile(page, 'Upload cover pic');
  await expect(button(page, 'Remove cover')).toBeVisible();
  await field(page, 'Course title').fill(COURSE);
  await field(page, 'Description').fill('Coins, bonds and funds');
  await field(page, 'Title of Lesson 1').fill(LESSON);
  await field(page, 'Description of Lesson 1').fill('A short history');
  await pickFile(page, 'Upload video', 'sample-backend/media/video.mp4');
  await expect(button(page, 'Remove video of Lesson 1')).toBeVisible();
  await field(page, 'Course fee').fill('500');
  await save(page);
  await expect(button(page, `1. ${LESSON}`)).toBeVisible();
  await goBack(page);
  await goBack(page);
}

/** Starts the lesson and returns the second from which it plays. */
async function play(page: Page) {
  await button(page, `Play ${LESSON}`).click();
  const video = page.locator('video').filter({ visible: true });
  await expect.poll(() => video.evaluate(({ played }: HTMLVideoElement) => played.length)).toBeGreaterThan(0);
  return video.evaluate(({ played }: HTMLVideoElement) => played.start(0));
}

/** The controls of a playing video hide after a few seconds, possibly between two presses. */
const pause = (page: Page) =>
  expect(async () => {
    if (await button(page, 'Play').isVisible()) return;
    if (await button(page, 'Show controls').isVisible()) await button(page, 'Show controls').press('Enter');
    await button(page, 'Pause').click({ timeout: 5000 });
    await expect(button(page, 'Play')).toBeVisible({ timeout: 5000 });
  }).toPass({ timeout: 45_000 });

test('a course is created, bought and watched half-way; it resumes there after a restart', async ({
  page,
  backend,
}) => {
  await enter(page, members.creator);
  await createCourse(page);

  await switchTo(page, members.reader);
  await openFromStore(page, 'Offerings', COURSE);
  await pay(page, await checkOut(page, 'BUY NOW'));
  await expect(button(page, 'BUY NOW')).toBeHidden();
  expect(await play(page)).toBeLessThan(1);
  await pause(page);
  const position = page.getByRole('slider', { name: 'Position' });
  await position.click();
  await expect(position).toHaveAttribute('aria-valuenow', '30');
  await goBack(page);
  await expect(page.getByTestId('watched')).toHaveAttribute('style', /width: (49|50)/);
  // A reload would abort the request that reports the position.
  const reported = () => (bodiesOf(backend, 'refreshProgress') as LessonProgressUpdate[]).at(-1)?.currentProgress ?? 0;
  await expect.poll(reported).toBeGreaterThanOrEqual(30);

  await page.reload();
  await openFromStore(page, 'Purchases', COURSE);
  // The backend stores the position in whole seconds, rounded up.
  expect([30, 31]).toContain(Math.round(await play(page)));
});
