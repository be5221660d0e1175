import { button, expect, test } from '../app';
import { openSamples, sample } from './samples';

test.beforeEach(async ({ page }) => {
  await page.goto('/');
  await expect(page.getByPlaceholder('Enter number')).toBeVisible();
});

test('the carousel, ratings, cohort entries and lesson grid are laid out as designed', async ({ page }) => {
  const back = () => button(sample(page), 'Back').click();
  await openSamples(page, 'Carousel: Home');
  const scales = () =>
    page
      .getByTestId('carousel-card')
      .evaluateAll((cards) => cards.map((card) => Math.round(card.getBoundingClientRect().width / 3) / 100));
  await expect.poll(scales).toEqual([1, 0.85, 0.7, 0.55]);

  await button(page, 'Learn Investing').click();
  for (const rating of ['4.9, 4', '3.8, 4', '5, 5'])
    await expect(page.getByLabel(`Rated ${rating} of 5 stars`)).toBeAttached();
  await back();
  await back();

  await button(page, 'Moravelle, Own pictures: Cohort').click();
  await expect(sample(page)).toContainText(/1 :::Welcome![^:]+3 :::Watch VideoDuration :: 0 secs/);
  await back();

  await button(page, 'Vyrne: Course').click();
  const lessons = button(sample(page), /^\d+\. /);
  await expect(lessons).toHaveCount(11);
  const boxes = await lessons.evaluateAll((all) => all.map((lesson) => lesson.getBoundingClientRect().toJSON()));
  expect(new Set(boxes.map(({ top }) => top)).size).toBe(6);
  expect(boxes[10]).toMatchObject({ left: boxes[0].left, width: boxes[0].width });
});

test('votes, likes and open cards change only their page, and are dropped with it', async ({ page }) => {
  const back = () => button(sample(page), 'Back').click();
  await openSamples(page, 'Kubrox: Home');
  const option = page.getByRole('checkbox', { name: /^Early morning/ });
  await option.click();
  await expect(sample(page).getByText(/%$/)).toHaveText(['40.00%', '20.00%', '40.00%']);
  await option.click();
  await expect(sample(page).getByText(/%$/)).toHaveCount(0);
  await back();

  await button(page, 'Oltz: Home').click();
  await button(page, 'like: Photography in Daylight').click();
  await page.getByRole('tab', { name: 'News' }).click();
  await page.getByRole('tab', { name: 'Classes' }).click();
  await expect(button(page, /^dislike/)).toHaveCount(1);
  await back();
  await button(page, 'Oltz: Home').click();
  await expect(button(page, 'like: Photography in Daylight')).toBeVisible();
  await back();

  await button(page, 'Kojra: Home').click();
  await button(page, 'Photography in Daylight').click();
  await expect(page.getByText('View Lessons')).toHaveCount(1);
  await button(page, 'Show answer').first().click();
  await expect(page.getByText(/^Correct Answer: /)).toHaveCount(1);
  await button(page, 'Hide answer').click();
  await expect(page.getByText(/^Correct Answer: /)).toHaveCount(0);
});
