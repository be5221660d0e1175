import { buttonWith, enter, members, tab, visibleText } from '../app';
import { checkOut, pay } from '../helpers/checkout';
import { expect, goBack, postLocked, switchTo, test } from './steps';

const TEASER = 'The one fund I sold this year';
const SECRET = 'It was the small-cap fund, because its fees doubled.';

test('a locked message is posted, unlocked from the feed and listed among the purchases', async ({ page }) => {
  const card = page.getByTestId('feed-row').filter({ hasText: TEASER });
  await enter(page, members.creator);
  await postLocked(page, { teaser: TEASER, price: '149', secret: SECRET });

  await switchTo(page, members.reader);
  await card.getByText('Unlock @ ₹149').click();
  const checkout = await checkOut(page, 'UNLOCK FOR ₹149');
  await expect(page.getByText(SECRET)).toHaveCount(0);
  await pay(page, checkout);
  await expect(visibleText(page, SECRET)).toBeVisible();
  await goBack(page);

  await tab(page, 'Store').click();
  await tab(page, 'Purchases').click();
  await page.getByPlaceholder('Search purchases').fill(TEASER);
  await buttonWith(page, TEASER).click();
  await expect(visibleText(page, SECRET)).toBeVisible();
});
