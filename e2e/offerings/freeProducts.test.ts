/*
 * Follows free products from both sides: the creator adds and edits one, a member pages through
 * those already redeemed, and another member gets one through a shared link. Failures are queued
 * on the backend just before the step that meets them, so their order must match the order of
 * requests. The recorded bodies then show what the screens really sent.
 */
import { bodiesOf, button, enter, expect, field, members, namesOf, open, pickFile, tab, test } from '../app';
import { serveSite } from '../helpers/checkout';
import { lastBody, saveAndSee } from '../helpers/forms';

test('the creator adds a free product and edits it, but only once it has loaded', async ({ page, backend }) => {
  await enter(page, members.creator);
  await open(page, 'FreeProduct');
  await saveAndSee(page, 'Please enter teaser text.');
  await field(page, 'Teaser text').fill('A gift');
  await field(page, 'Add locked content').fill(' ');
  await saveAndSee(page, 'Please add locked message or image/video/file/audio!');
  await pickFile(page, 'Upload teaser image');
  await expect(button(page, 'Remove teaser image')).toBeVisible();
  await pickFile(page, 'Add video', 'sample-backend/media/video.mp4');
  await expect(button(page, 'Remove video 1')).toBeVisible();
  // A failed save must keep the teaser, the image and the video, because the next save sends them
  // without any of them being entered again.
  backend.next('addFreeProduct', { status: 500 });
  await saveAndSee(page, 'Unable to send locked message. Please try again later!');
  await saveAndSee(page, 'Product added successfully');
  expect(lastBody(backend, 'addFreeProduct')).toMatchObject({
    teaser_image: expect.stringContaining('picture.jpg'),
    locked_image: [],
    locked_video: [{ url: expect.stringContaining('upload.mp4'), videoid: 1 }],
  });

  await expect(button(page, 'Edit free product')).toBeVisible();
  // This failure meets the editor's own read of the product. Without loaded values there must be
  // no Save button, or saving could overwrite the product with an empty form.
  backend.next('getFreeProductByRefCode', { status: 500, body: { message: 'Not now' } });
  await button(page, 'Edit free product').click();
  await expect(page.getByText('Not now')).toBeVisible();
  await expect(button(page, 'Save')).toHaveCount(0);
  await button(page, 'Try again').click();
  await button(page, 'Remove teaser image').click();
  await field(page, 'Add locked content').fill('Now with words');
  await saveAndSee(page, 'Product edited successfully');
  await expect.poll(() => namesOf(page)).toEqual(['Home', 'SingleFreeProduct']);
  await expect(page.getByText('Now with words')).toBeVisible();
  // A removed image is sent as null, so the server can tell removal from a field that was left
  // out.
  expect(lastBody(backend, 'editFreeProduct')).toMatchObject({
    product_id: backend.state.freeProducts[0]!.id,
    teaser_image: null,
  });
});

test('a member pages through the redeemed products and opens one', async ({ page, backend }) => {
  await enter(page, members.reader);
  backend.next('getRedeemedFreeProducts', { status: 500 });
  await open(page, 'RedeemedFreeProducts');
  await button(page, 'Try again').click();
  // Wheel events go to whatever lies under the mouse, so the pointer has to be over the list
  // before it can be scrolled.
  await button(page, 'A monthly budget on one page').hover();
  const last = button(page, 'An annual report in one evening');
  // Scrolling is repeated inside the poll, since the last product enters the list only after a
  // further page has been fetched.
  await expect.poll(() => page.mouse.wheel(0, 2000).then(() => last.count())).toBe(1);
  await last.click();
  await expect(page.getByText('Read the cash flow statement before the letter.')).toBeVisible();
  await expect(button(page, 'Edit free product')).toHaveCount(0);
  // The first call is the queued failure and is dropped here. The rest must be one read per page,
  // at offsets 0 and 20, with no page fetched twice.
  expect(bodiesOf(backend, 'getRedeemedFreeProducts').slice(1)).toEqual([
    { limit: 20, offset: 0 },
    { limit: 20, offset: 20 },
  ]);
});

test('a member gets a free product through its link, and finds it among the purchases', async ({
  page,
  context,
  baseURL,
}) => {
  await serveSite({ context, baseURL });
  await enter(page, members.silent);
  await open(page, 'CommonLoadingScreenTwoProps', { type: 'lg', id: 'fund-questions' });
  const site = page.frameLocator('iframe');
  await site.getByRole('button', { name: 'Give it to Omar' }).click();
  await site.getByText('Thank you').waitFor();
  await button(page, 'Back').click();
  await tab(page, 'Store').click();
  await tab(page, 'Purchases').click();
  await page.getByPlaceholder('Search purchases').fill('Seven questions');
  await button(page, 'Seven questions to ask about a fund').click();
  await expect(page.getByText('Cost comes first')).toBeVisible();
});
