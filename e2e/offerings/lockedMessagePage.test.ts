/*
 * Covers the page of one locked message for a member who buys, a member who reads expired or paid
 * ones, and the owner. Much of it concerns answers that arrive late or not at all: coupon checks
 * that fail, an unpaid reply overtaken by the payment, and a deletion refused after the comment
 * has gone from view. Backend answers are queued or held before the action that needs them. The
 * owner's tests also change stored data directly to see whether the page reads it again.
 */
import {
  bodiesOf,
  button,
  buttonWith,
  dialogOf,
  enter,
  expect,
  field,
  members,
  namesOf,
  open,
  pullDown,
  test,
} from '../app';
import { applyCoupon, checkOut, comeBack, loseConnection, pay, servePaymentHost } from '../helpers/checkout';
import { lastBody, save, saveAndSee } from '../helpers/forms';
import { confirm, expectOpens } from '../helpers/offerings';

const PAGE = 'SingleLockedMessage';

test.use({ permissions: ['clipboard-read', 'clipboard-write'] });
test.beforeEach(servePaymentHost);

test('a member applies a coupon and pays; a slower unpaid response changes nothing', async ({ page, backend }) => {
  await enter(page, members.reader);
  backend.next('fetchLockedMessageByRefCode', { status: 500 });
  await open(page, PAGE, { refCode: 'picks' });
  await expect(page.getByText('Unable to load locked message. Please try again later!')).toBeVisible();
  await button(page, 'Try again').click();

  await button(page, 'Have a code?').click();
  await button(page, 'APPLY').click();
  // This attempt is cut off before it reaches the backend, so it does not appear among the
  // recorded bodies below.
  await loseConnection(page, 'verifyoffer');
  await applyCoupon(page, 'ABC');
  await expect(page.getByText(/^No connection/)).toBeVisible();
  await expect(dialogOf(page)).toBeHidden();
  await button(page, 'Have a code?').click();
  // A refusal without a message falls back to the general text, while one with a message shows the
  // server's own words.
  backend.next(
    'verifyLockedMessageOfferCode',
    { status: 404, body: '' },
    { status: 400, body: { message: 'Code ended' } },
  );
  await button(page, 'APPLY').click();
  await expect(dialogOf(page).getByText('Please enter a valid coupon code')).toBeVisible();
  await button(page, 'APPLY').click();
  await expect(page.getByText('Code ended')).toBeVisible();
  const body = { offer: 'ABC', lockedMessageID: 'locked-picks' };
  // Four presses of APPLY lead to two recorded bodies: the empty code is stopped on the page and
  // the one without a connection never arrives.
  expect(bodiesOf(backend, 'verifyLockedMessageOfferCode')).toEqual([body, body]);
  await buttonWith(page, 'FLAT200').click();
  // The flat coupon takes 200 off 999, and removing it must bring the full price back.
  await expect(button(page, 'UNLOCK FOR ₹799')).toBeVisible();
  await button(page, 'Remove coupon').click();
  await expect(button(page, 'UNLOCK FOR ₹999')).toBeVisible();
  await button(page, 'Have a code?').click();
  await applyCoupon(page, 'SAVE15');
  await expect(page.getByText('Code applied successfully!')).toBeVisible();
  await expect(button(page, 'SAVE15, 15% OFF, APPLIED')).toBeVisible();

  // Fifteen per cent off 999 gives 849.15, and the button asks for 850, so the price is rounded up
  // to a whole rupee.
  const checkout = await checkOut(page, 'UNLOCK FOR ₹850');
  expect(checkout.url()).toMatch(/\/lm\/picks\?code=SAVE15&authToken=/);
  // The held reply is edited to say the message is unpaid. It stands for a read begun before the
  // payment and answered after it.
  const answerUnpaid = backend.hold('fetchLockedMessage', {
    edit: (reply) => Object.assign(reply, { purchasedFlag: false }),
  });
  await comeBack(page);
  // The slow read must have started before the payment, otherwise the held reply would go to the
  // read that should reveal the content.
  await expect.poll(() => backend.callsOf('fetchLockedMessage')).toHaveLength(1);
  await pay(page, checkout);
  await expect(page.getByText('Two banks, an insurer').first()).toBeVisible();
  // The pattern is anchored at its end so that it does not match the longer addresses of the other
  // reads. Waiting for the response ensures the checks below run after the old reply has arrived.
  const late = page.waitForResponse(/fetchlockedmessage$/);
  answerUnpaid();
  await late;
  await expect(page.getByText('The insurer reports on Friday')).toBeVisible();
  await expect(buttonWith(page, /UNLOCK|comment/)).toHaveCount(0);
});

test('expired messages, and the media of a paid one', async ({ page }) => {
  await enter(page, members.reader);
  await open(page, PAGE, { refCode: 'budget-notes' });
  await expect(page.getByText('You can not purchase a message once it is expired.')).toBeVisible();
  // Screens opened earlier may stay in the document while hidden, so just the visible matches are
  // counted.
  await expect(page.getByText(/@ishaan|My notes on the budget|UNLOCK/).filter({ visible: true })).toHaveCount(0);
  await open(page, PAGE, { refCode: 'tax-checklist' });
  await expect(page.getByText('This message is expired and made public by message owner.')).toBeVisible();
  await expect(page.getByText('Filing checklist.pdf')).toBeVisible();

  await open(page, PAGE, { refCode: 'portfolio-review' });
  await button(page, 'View image 2').click();
  await expect(page.getByText('2 / 3')).toBeVisible();
  await button(page, 'Close').click();
  await button(page, 'Play sound').first().click();
  await expect(button(page, 'Pause sound')).toBeVisible();
  await button(page, 'Play sound').last().click();
  // The button's name changes with its state, so the last one is found by either name. A single
  // remaining Play button then proves that starting the second sound stopped the first.
  await expect(button(page, /^(Play|Pause) sound$/).last()).toHaveAccessibleName('Pause sound');
  await expect(button(page, 'Play sound')).toHaveCount(1);
  await expectOpens(page, 'Play video 1', 'VideoPlayerScreen', { videos: [{ videoUrl: expect.any(String) }] });
});

test('the owner manages comments; a refused deletion puts the comment back', async ({ page, backend }) => {
  const comments = page.getByTestId('owner-comment');
  await enter(page, members.creator);
  await open(page, PAGE, { messageID: 'locked-portfolio-review' });
  await expect(comments).toHaveCount(2);
  // The refusal is held back to show that the comment disappears before the server has answered.
  const refuse = backend.hold('deleteLockedMessageComment', { status: 500 });
  await button(comments.first(), 'Delete comment').click();
  await button(dialogOf(page), 'Yes').click();
  await expect(comments).toHaveCount(1);
  refuse();
  await expect(page.getByText('Unable to delete comment. Please try again later')).toBeVisible();
  // The order matters here: the restored comment has to return to its old place, not to the end of
  // the list.
  await expect(comments).toHaveText([/debt fund/, /exit loads/]);

  await button(comments.first(), 'Edit comment').click();
  await field(page, 'Comment').fill('Corrected');
  await saveAndSee(page, 'Edited successfully!');
  await button(page, 'OK').click();
  // Both clicks run in one go inside the browser, before the page can react to the first. If they
  // opened two forms, one would still be in the stack checked at the end.
  await button(page, 'Add Comment').evaluate((element: HTMLElement) => [element.click(), element.click()]);
  await saveAndSee(page, 'Please add comment');
  await field(page, 'Comment').fill('One more');
  // A failed submit keeps the typed comment, since the next save adds it without refilling the
  // field.
  backend.next('submitLockedMessageComment', { status: 500 });
  await saveAndSee(page, 'Unable to add comment. Please try again later');
  await saveAndSee(page, 'Added successfully!');
  await expect(comments).toHaveText([/Corrected/, /exit loads/, /One more/]);
  expect(await namesOf(page)).toEqual(['Home', PAGE]);
});

test('the owner edits the message, manages its coupons and stops its affiliates', async ({ page, backend }) => {
  const lockedMessageID = 'locked-picks';
  await enter(page, members.creator);
  await open(page, PAGE, { refCode: 'picks' });
  // The editor loads the message through a separate read for its owner, so the page already shown
  // does not spare it from this failure.
  backend.next('fetchLockedMessageAsAdmin', { status: 500 });
  await button(page, 'Edit locked message').click();
  await expect(page.getByText('Unable to load message. Please try again later')).toBeVisible();
  await button(page, 'Try again').click();
  await field(page, 'Unlock price').fill('1,200');
  await button(page, 'Remove image 1').click();
  await save(page);
  await expect(page.getByText('₹1,200')).toBeVisible();
  expect(lastBody(backend, 'editLockedMessage')).toMatchObject({
    messageID: lockedMessageID,
    imagesArray: [{ imgid: 2 }],
    affiliateData: { isActive: true, affiliationCut: 10 },
  });
  // The buyers are emptied behind the page's back, so the 0 can appear only if pulling down really
  // fetches the message again.
  backend.state.lockedMessages.find(({ id }) => id === lockedMessageID)!.buyers = [];
  await pullDown(page);
  await expect(page.getByText('0', { exact: true })).toBeVisible();

  await button(page, 'Share FLAT200').click();
  await expect(page.getByText('Link copied!')).toBeVisible();
  expect(await page.evaluate('navigator.clipboard.readText()')).toBe('https://offers.example/lm/picks?code=FLAT200');
  await confirm(page, 'Expire SAVE15', 'Yes');
  await expect(page.getByText('Offer expired successfully!')).toBeVisible();
  await expect(page.getByTestId('offer').first()).toContainText('This offer is expired');
  // The new offer must start from the edited price, as the number 1200, not from the 999 the page
  // first loaded.
  await expectOpens(page, 'Add Offer', 'AddOffer', { lockedMessageID, currentPrice: 1200 });
  await expectOpens(page, 'MEMBER DASHBOARD', 'LockedMessageDashboard', { channelID: lockedMessageID });
  await confirm(page, 'STOP AFFILIATE');
  await expect(page.getByText('Stopped affiliate for this lockedMessage!')).toBeVisible();
  await expect(page.getByText('MANAGE AFFILIATE')).toHaveCount(0);
});
