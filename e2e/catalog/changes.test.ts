// What is bought or changed on one screen shows in the lists, which were open or visited before.
import type { Page } from '@playwright/test';

import { cast } from '../../sample-backend/account/cast';
import { bought } from '../../sample-backend/offerings/packageRecords';
import type { SampleBackend } from '../../sample-backend/server';
import {
  bodiesOf,
  button,
  buttonWith,
  chatRow,
  dialogOf,
  enter,
  expect,
  members,
  open,
  radio,
  tab,
  test,
} from '../app';
import { payInBrowser, servePaymentHost, serveSite } from '../helpers/checkout';
import { wheel } from '../helpers/measure';

test.beforeEach(servePaymentHost);
test.beforeEach(serveSite);

const back = (page: Page) => button(page, 'Back').last().click();

const MEMBERSHIP = 'Everything for a year';

type Sale = {
  prepare?: (backend: SampleBackend) => void;
  member?: string;
  /** The card among the purchases, with its text before the sale if it has one. */
  card: string;
  before?: string;
  after: string;
  buy: (page: Page) => Promise<void>;
};

const SALES: Record<string, Sale> = {
  'a call': {
    card: 'A second look at your portfolio',
    after: 'A second look',
    buy: (page) =>
      payInBrowser(page, async () => {
        await open(page, 'OneVOneOfferings');
        await button(page, 'A second look at your portfolio').click();
      }),
  },
  'a chat': {
    card: 'Morning calls',
    after: 'Morning calls',
    async buy(page) {
      await open(page, 'ChannelChat', { channelID: 'channel-paid', channelType: 'BroadcastChannelPaid' });
      await payInBrowser(page, () => buttonWith(page, /for 1 month$/).click());
      await expect(page.getByPlaceholder('Enter coupon')).toBeHidden();
    },
  },
  'the membership, from the Network tab': {
    card: MEMBERSHIP,
    after: 'Access unlocked',
    async buy(page) {
      await tab(page, 'Network').click();
      await chatRow(page, 'Rent or buy').click();
      await payInBrowser(page, () => button(dialogOf(page), 'Become a Member').click());
    },
  },
  'a longer membership': {
    prepare(backend) {
      backend.reset('masterSubscription');
      backend.state.packages.find(({ code }) => code === 'year')!.buyers[cast.leela] = bought('yearly', 362, 3);
    },
    member: members.paying,
    card: MEMBERSHIP,
    before: 'Subscription Expiring Soon',
    after: 'Access unlocked',
    async buy(page) {
      await open(page, 'MasterSubscription');
      await payInBrowser(page, () => button(page, 'Extend Subscription').click());
    },
  },
};

for (const [what, { prepare, member = members.silent, card, before, after, buy }] of Object.entries(SALES)) {
  test(`the purchases follow the sale of ${what}`, async ({ page, backend }) => {
    prepare?.(backend);
    await page.setViewportSize({ width: 390, height: 3000 });
    await enter(page, member);
    await tab(page, 'Store').click();
    await tab(page, 'Purchases').click();
    if (before) await expect(button(page, card)).toContainText(before);
    else await expect(page.getByText('Nothing Bought yet')).toBeVisible();
    await buy(page);
    while (await button(page, 'Back').count()) await back(page);
    await tab(page, 'Store').click();
    await expect(button(page, card)).toContainText(after);
  });
}

test('a long list of purchases keeps its place when it is read again', async ({ page, backend }) => {
  backend.reset('manyPurchases');
  await enter(page, members.reader);
  await open(page, 'WhatsappAndTelegramPurchases');
  const group = button(page, 'Study circle 30');
  await expect.poll(() => wheel(page, 1000).then(() => group.count()), { intervals: [100] }).toBe(1);
  await group.click();
  const reads = () => backend.callsOf('whatsAppTelegramPurchases').length;
  const before = reads();
  await payInBrowser(page, () =>
    buttonWith(page, /^EXTEND/)
      .first()
      .click(),
  );
  await expect.poll(reads).toBeGreaterThan(before);
  await back(page);
  await expect(group).toBeInViewport();
});

test("a deleted channel leaves the creator's products, and its settings aren't read again", async ({
  page,
  backend,
}) => {
  const chat = { type: 'BroadcastChannelPaid', id: 'channel-paid' };
  backend.state.chat.pinned.set(cast.ishaan, [`${chat.type}:${chat.id}`]);
  await enter(page, members.creator);
  await tab(page, 'Products').click();
  await radio(page, 'Groups and Channels').click();
  await button(page, 'Morning calls').click();
  await button(page, 'Channel details').click();
  await expect(button(page, 'Edit channel')).toBeVisible();
  await back(page);
  const reads = backend.callsOf('fetchChannelDetailsFromIDV2').length;
  await button(page, 'More').click();
  await page.getByRole('menuitem', { name: 'Delete channel' }).click();
  await button(dialogOf(page), 'Yes').click();
  await expect(radio(page, 'Groups and Channels')).toBeVisible();
  await expect(button(page, 'Morning calls')).toBeHidden();
  expect(backend.callsOf('fetchChannelDetailsFromIDV2')).toHaveLength(reads);
  expect(bodiesOf(backend, 'unpinChannel')).toEqual([chat]);
});
