import { button, enter, exactText, expect, members, open, pickFile, test } from '../app';
import { urlOpenedBy } from './outside';

test('the reader pages on, opens links and keeps its place through an edit', async ({ page, backend }) => {
  const { news } = backend.state;
  const article = (index: number) => page.getByRole('link', { name: news[index]!.title });
  const offsets = () => backend.callsOf('newsFetchV2').map(({ body }) => (body as { offset: number }).offset);
  news[0]!.link_url = 'javascript:location="a.bc"';
  await enter(page, members.moderator);
  backend.next('newsFetchV2', { status: 500 });
  await button(page, 'News').click();
  await button(page, 'Try again').click();
  await article(0).click();
  await expect(exactText(page, 'Something wrong with the URL of the item')).toBeVisible();
  expect(page.context().pages()).toHaveLength(1);

  await page.mouse.wheel(0, 40);
  for (let index = 1; index < 11; index++) {
    await expect(article(index)).toBeInViewport({ ratio: 0.99 });
    if (index === 5) expect(offsets()).toEqual([0, 0]);
    if (index === 6) await expect.poll(offsets).toEqual([0, 0, 10]);
    await page.keyboard.press('ArrowDown');
  }
  await expect(article(11)).toBeInViewport({ ratio: 0.99 });
  expect(await urlOpenedBy(page, article(11), 'example.com')).toBe(news[11]!.link_url);

  await button(page, 'Edit article').click();
  await page.getByPlaceholder('Enter title').fill('A record year of buybacks');
  backend.next('uploadFiles', { status: 400 });
  await pickFile(page, 'Change image');
  await expect(exactText(page, 'Error occurred while uploading image, please try again')).toBeVisible();
  await button(page, 'Save').click();
  await expect(exactText(page, 'Please fill all the required fields')).toBeVisible();
  await button(page, 'Retry image').click();
  await expect(page.getByLabel(/^(Retry|Uploading) image/)).toHaveCount(0);
  // An article that somebody adds meanwhile moves this one down.
  news.unshift({ ...news[1]!, _id: 'newest', title: 'Just in' });
  await button(page, 'Save').click();
  await button(page, 'DONE').click();
  await expect(page.getByRole('link', { name: 'A record year of buybacks' })).toBeInViewport({ ratio: 0.99 });
  expect(backend.callsOf('newsUpdateV2').map(({ body }) => body)).toMatchObject([
    {
      _id: 'news-founders',
      image_url: expect.not.stringContaining('cover-'),
      spaces: ['space-markets'],
      expiry_time: 7,
    },
  ]);
});

test('an article is added and deleted in the listing, and so is a banner of one space', async ({ page, backend }) => {
  await enter(page, members.creator);
  await open(page, 'Listings', { name: 'News Listing' });
  await button(page, 'Add').click();
  await pickFile(page, 'Upload image');
  await expect(page.getByPlaceholder('Enter the URL')).toBeFocused();
  await page.getByPlaceholder('Enter the URL').fill('news.test');
  await page.getByPlaceholder('Enter title').fill('Rates fall');
  await page.getByPlaceholder('Enter Description').fill('By a quarter point');
  await expect(page.getByLabel('Uploading image')).toBeHidden();
  await button(page, 'Save').click();
  await expect(exactText(page, 'Please select at least one feed.')).toBeVisible();
  await page.getByRole('checkbox', { name: 'Select all' }).click();
  await button(page, 'Save').click();
  await button(page, 'DONE').click();
  expect(backend.state.news[0]).toMatchObject({ expiry_time: 1, category: 'Finance', spaces: { length: 6 } });
  await button(page, 'Delete Rates fall').click();
  await button(page, 'Remove').click();
  await expect.poll(() => backend.state.news[0]!._id).toBe('news-bank');
  await button(page, 'Back').click();

  backend.state.feed.banners[0]!.spaces.push('space-learning');
  await open(page, 'Listings', { name: 'Banners' });
  await button(page, 'Delete Banner 1').click();
  await button(page, 'Remove').click();
  await expect(exactText(page, 'Banner removed successfully')).toBeVisible();
  expect(backend.callsOf('deleteFeedBannersV2')[0]!.body).toMatchObject({
    feed_banner: [{ id: 'banner-course', spaces: ['space-markets'] }],
  });
  await button(page, 'Back').click();
  await expect(button(page, 'Banner 1 of 1')).toBeVisible();
});

test('without spaces, deletions take turns and a refused banner stays', async ({ page, backend }) => {
  backend.reset('noSpaces');
  const sent = () =>
    backend.callsOf('editFeedBanners').map(({ body }) => (body as { feed_banner: object[] }).feed_banner);
  async function deleteFirst() {
    await button(page, 'Delete Banner 1').click();
    await button(page, 'Remove').click();
  }
  await enter(page, members.creator);
  await open(page, 'Listings', { name: 'Banners' });
  const refuse = backend.hold('editFeedBanners', { status: 500 });
  await deleteFirst();
  await deleteFirst();
  await expect(exactText(page, 'No Banners')).toBeVisible();
  expect(sent()).toHaveLength(1);
  refuse();
  await expect(exactText(page, 'Banner removed successfully')).toBeVisible();
  await deleteFirst();
  await expect.poll(sent).toMatchObject([[{ id: 'banner-guidelines' }], [{ id: 'banner-course' }], []]);
});
