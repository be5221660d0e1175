import { findChat } from '../../sample-backend/chat/store';
import { buttonWith, enter, expect, members, open, signIn, test } from '../app';
import { applyCoupon, checkOut, comeBack, servePaymentHost } from '../helpers/checkout';

test.use({ permissions: ['clipboard-read', 'clipboard-write'] });

test.beforeEach(servePaymentHost);

test('a visitor enters a coupon, pays in the browser and comes back into the channel', async ({ page, backend }) => {
  await enter(page, members.reader);
  await open(page, 'ChannelChat', { refID: 'channel-paid', channelType: 'BroadcastChannelPaid' });
  await expect(page.getByText('Channel creator')).toBeVisible();
  await buttonWith(page, 'Read More').click();
  await buttonWith(page, 'Read Less').click();

  await buttonWith(page, 'Have a coupon code?').click();
  await applyCoupon(page, '');
  await expect(page.getByText('Please enter a valid coupon code')).toBeVisible();
  const answer = backend.hold('verifyZoveOffer');
  await applyCoupon(page, 'save100');
  await expect(buttonWith(page, 'APPLY')).toHaveCount(0);
  answer();
  await expect(page.getByText('SAVE100 - FLAT ₹100 OFF!')).toBeVisible();
  await expect(page.getByText('₹499', { exact: true })).toHaveCSS('text-decoration-line', 'line-through');
  expect(backend.callsOf('verifyZoveOffer').map(({ body }) => body)).toEqual([
    { channelID: 'channel-paid', offer: 'save100', type: 'ZoveChannelChat' },
  ]);

  // A rejected code keeps the accepted one.
  await buttonWith(page, 'Have a coupon code?').click();
  await applyCoupon(page, 'NONE');
  await expect(page.getByText('Please enter a valid coupon code')).toBeVisible();
  await page.getByTestId('backdrop').click({ position: { x: 5, y: 5 } });

  const checkout = await checkOut(page, '₹399 for 1 month');
  expect(checkout.url()).toMatch(
    /\/jcp\/channel-paid\?planID=p1&code=SAVE100&ref=&authToken=member-reader.+&autopay=1$/,
  );
  await buttonWith(checkout, 'Pay ₹399').click();
  await expect(checkout.getByText('Thank you')).toBeVisible();
  await checkout.close();
  await comeBack(page);
  await expect(page.getByText('Only admins can send message')).toBeVisible();
  await expect(page.getByText(findChat(backend.state, 'channel-paid')!.messages.at(-1)!.text).last()).toBeVisible();
});

for (const [link, label, query, ...steps] of [
  ['/jgp/group-paid', '₹499 for 1 month', '?planID=p1&code=&ref=kabir&sub1=a%20reel&'],
  ['/courses/first-portfolio', 'BUY NOW', '?code=&ref=kabir&sub1=a%20reel&'],
  ['/courses/balance-sheet', 'BUY NOW', '?code=&ref=kabir&sub1=a%20reel&', /^Module 1/, 'The two sides'],
] as const) {
  test(`the checkout behind ${link} names who shared the link`, async ({ page }) => {
    await page.goto(`${link}?planID=p9&ref=kabir&sub1=a+reel`);
    await signIn(page, members.silent);
    for (const step of steps) await buttonWith(page, step).click();
    expect((await checkOut(page, label)).url()).toContain(query);
  });
}

test('a double press on a plan opens one checkout, and each return reads once, but not after leaving the paywall', async ({
  page,
  backend,
}) => {
  backend.state.chatRecords['group-paid'] = { c_url_prefix: 'pay.example/jgp/', c_url_identifier: 'abc' };
  await enter(page, members.reader);
  await open(page, 'GroupChat', { channelID: 'group-paid', channelType: 'GroupsPaid' });
  await buttonWith(page, 'Have a coupon code?').click();
  await applyCoupon(page, 'THIRD');
  await expect(buttonWith(page, '₹334 for 1 month')).toBeVisible();
  await buttonWith(page, 'Remove coupon').click();
  const opened = page.context().waitForEvent('page');
  await buttonWith(page, '₹499 for 1 month').dblclick({ position: { x: 8, y: 8 } });
  const checkout = await opened;
  await checkout.waitForURL('https://pay.example/jgp/abc?planID=p1&code=&ref=&authToken=*');
  await checkout.close();
  expect(page.context().pages()).toHaveLength(1);

  const readings = () => backend.callsOf('chat.queryChannels').length;
  const before = readings();
  backend.state.chatRecords['group-paid'] = { c_des: 'Read again' };
  await comeBack(page);
  await expect(page.getByText('Read again')).toBeVisible();
  expect(readings()).toBe(before + 1);

  await buttonWith(page, 'COPY').click();
  await expect(page.getByText('Link copied!')).toBeVisible();
  await buttonWith(page, 'Group details').click();
  await expect(page.getByText('Access', { exact: true })).toBeVisible();
  const inSettings = readings();
  await comeBack(page);
  await buttonWith(page, 'COPY').click();
  await expect.poll(() => backend.callsOf('updateUserAffiliate')).toHaveLength(2);
  expect(readings()).toBe(inSettings);
});

for (const [route, channelID, channelType, isInterestBased, reward] of [
  ['ChannelChat', 'channel-paid', 'BroadcastChannelPaid', false, 'earn up to ₹1,250'],
  ['GroupChat', 'group-paid', 'GroupsPaid', true, 'earn up to ₹ 1,250'],
] as const) {
  test(`the paywall of ${channelID} opens its settings without the chat service`, async ({ page, backend }) => {
    await enter(page, members.reader);
    await open(page, route, { channelID, channelType, isInterestBased });
    await expect.soft(page.getByText(reward)).toBeVisible();
    const queries = backend.callsOf('chat.queryChannels').length;
    await buttonWith(page, /(Channel|Group) details/).click();
    await expect.soft(page.getByText('Access', { exact: true })).toBeVisible();
    expect(backend.callsOf('chat.queryChannels')).toHaveLength(queries);
  });
}

test('an unpublished group shows none of its plans', async ({ page }) => {
  await enter(page, members.moderator);
  await open(page, 'GroupChat', { channelID: 'group-bought', channelType: 'GroupsPaid' });
  await expect(
    page.getByText('This group is not yet published on Zove. Please come back later to buy the subscription.'),
  ).toBeVisible();
  await expect(buttonWith(page, 'Have a coupon code?')).toBeVisible();
  await expect(page.getByText(/Subscription Plans|SUBSCRIBE/)).toHaveCount(0);
});

test('the free trial opens a paid direct chat', async ({ page }) => {
  await enter(page, members.reader);
  await open(page, 'DirectChat', { channelID: 'direct-paid' });
  const checkout = await checkOut(page, 'Start free trial');
  expect(checkout.url()).toContain('/chat?otherUserId=member-paid&authToken=');
  await buttonWith(checkout, 'Pay ₹5').click();
  await expect(checkout.getByText('Thank you')).toBeVisible();
  await comeBack(page);
  await expect(page.getByRole('textbox')).toBeVisible();
});

for (const [route, kind, type] of [
  ['ChannelChat', 'channel', 'freechannels'],
  ['GroupChat', 'group', 'freegroups'],
] as const) {
  test(`a visitor joins a free ${kind}, even after a failed attempt`, async ({ page, backend }) => {
    const channelID = `${kind}-open`;
    await enter(page, members.reader);
    await open(page, route, { channelID });
    backend.next('chat.addMembers', { status: 403 });
    await buttonWith(page, 'JOIN').click();
    await expect(page.getByText('Not allowed!')).toBeVisible();
    expect(backend.callsOf('addClevertapProperty')).toEqual([]);

    await buttonWith(page, 'JOIN').click();
    await expect(page.getByText(`Successfully added to the ${kind}`)).toBeVisible();
    await page.getByTestId('modal-surface').getByRole('button', { name: 'OK' }).click();
    await expect(kind === 'group' ? page.getByRole('textbox') : page.getByText('Only admins can send')).toBeVisible();
    await expect(buttonWith(page, 'JOIN')).toHaveCount(0);
    expect(findChat(backend.state, channelID)!.members.has('member-reader')).toBe(true);
    await expect.poll(() => backend.callsOf('addClevertapProperty')).toMatchObject([{ body: { channelID, type } }]);
  });
}
