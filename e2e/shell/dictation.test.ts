import { bodiesOf, button, enter, expect, field, members, open, tab, test } from '../app';

test('the character that iPhones leave in dictated texts stops no search', async ({ page, backend }) => {
  await enter(page, members.reader);
  await tab(page, 'Store').click();
  await page.getByPlaceholder('Search offerings').fill('options\uFFFC');
  await expect.poll(() => bodiesOf(backend, 'searchAllOfferings')).toMatchObject([{ query: 'options' }]);

  await open(page, 'GroupChat', { channelID: 'group-walkers', isInterestBased: true });
  await button(page, 'Search').click();
  await field(page, 'Search this chat').fill('walk\uFFFC');
  await expect
    .poll(() => bodiesOf(backend, 'chat.search'))
    .toMatchObject([{ messages: { text: { $autocomplete: 'walk' } } }]);
});
