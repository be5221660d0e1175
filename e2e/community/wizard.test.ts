/*
 * Browser tests of the wizard that creates a community, from picture and name through categories,
 * plans or joining questions to the final confirmation. The community itself is created at the
 * name step, and its terms follow in a later call, so the tests watch both requests. start brings
 * a test to the filled name step, and addPlan adds one subscription plan. Between them the tests
 * cover the paid path, the free path on request, leaving while a creation is pending, and giving
 * the wizard up. The checks rely on the backend's recorded calls and on the names of the open
 * screens.
 */
import type { Page } from '@playwright/test';

import { brand } from '../../sample-backend/brand';
import { bodiesOf, button, buttonWith, exactText, expect, members, namesOf, open, pickPicture, test } from '../app';
import { lastScreen } from '../helpers/forms';
import { enterOneOfSeveral } from '../helpers/severalCommunities';

/**
 * Stops with the name filled in and nothing created yet, so a caller can still set a link or hold
 * the reply. The disabled Next also proves that no picture is left from an earlier wizard.
 */
async function start(page: Page, name: string) {
  await open(page, 'Landing');
  await button(page, 'Start Your Community').click();
  await expect(button(page, 'Next')).toBeDisabled();
  await pickPicture(page, 'Upload picture');
  await button(page, 'Next').click();
  await page.getByPlaceholder('Enter community name').fill(name);
}

async function addPlan(page: Page, period: string, price: string) {
  await button(page, 'Add a Plan').click();
  await button(page, 'Subscription Type').click();
  // exact keeps a period from also matching a longer label that contains it.
  await page.getByRole('radio', { name: period, exact: true }).click();
  await page.getByRole('textbox', { name: 'Price in rupees' }).fill(price);
  // Only a custom period asks for its days. 030 has to be read as 30, which makes it collide with
  // the Monthly plan.
  if (period === 'Custom') await page.getByPlaceholder('days').fill('030');
  await button(page, 'Add Subscription').click();
}

test('a paid community is created once, and the next wizard starts empty', async ({ page, backend }) => {
  const plans = page.getByTestId('plan');
  await enterOneOfSeveral(page, members.reader);
  await start(page, 'Gold bugs');
  const link = page.getByPlaceholder('Url will be generated here');
  await link.fill('gold-bugs');
  // A hyphen makes the link invalid, so the button stays disabled.
  await expect(button(page, 'Create Community')).toBeDisabled();
  await link.fill('taken');
  await button(page, 'Create Community').click();
  await expect(page.getByText('This link is taken.')).toBeVisible();
  await expect(link).toHaveValue('taken');

  // The star is not part of what is sent: the stored identifier is 'gold'.
  await link.fill('gold⭐');
  const respond = backend.hold('createCommunity');
  // The reply is held so that both clicks fall into the same pending request. The two calls
  // counted below are the refused 'taken' and this one.
  await button(page, 'Create Community').dblclick();
  respond();
  await page.getByRole('checkbox', { name: 'Mutual Funds' }).click();
  // The creating steps are gone from the stack, so going back cannot lead to a second creation.
  expect(await namesOf(page)).toEqual(['Home', 'CommunityDescribeSelf']);
  expect(backend.callsOf('createCommunity')).toHaveLength(2);
  await button(page, 'Next').click();

  await page.getByRole('switch').click();
  // A paid community needs at least one plan before the wizard goes on.
  await expect(button(page, 'Next')).toBeDisabled();
  await addPlan(page, '1 Year', '4999');
  await addPlan(page, 'Monthly', '499');
  // The plans were added with the year first, but are listed from the shorter period to the
  // longer.
  await expect(plans).toHaveText([/^Monthly/, /^1 Year/]);
  // Switching to free leads to the question of who can join. The plans are kept meanwhile and are
  // there again on the way back.
  await page.getByRole('switch').click();
  await button(page, 'Next').click();
  await expect(page.getByText('Who can join this community')).toBeVisible();
  await button(page, 'Back').click();
  await expect(plans).toHaveCount(2);

  await page.getByRole('switch').click();
  await addPlan(page, 'Custom', '10');
  await expect(page.getByText('Plan with these number of days already exists')).toBeVisible();
  await button(page, 'Close').click();
  await button(page, 'Discard').click();
  await button(page, /^Remove Monthly/).click();
  // Removing Monthly frees its period for a new price. The terms below must hold 399, not the
  // earlier 499.
  await addPlan(page, 'Monthly', '399');
  await button(page, 'Next').click();

  backend.next('editCommunityProfileDetails', { status: 400, body: { message: 'Other words' } });
  await button(page, 'Lets Get Started').click();
  // The page is expected to show this text although the reply says 'Other words'.
  await expect(page.getByText('Some details are missing')).toBeVisible();
  await button(page, 'Lets Get Started').click();
  await button(page, 'Create').click();
  // One entry in the array means one community, despite the double click and the repeated last
  // step.
  expect(backend.state.startedCommunities).toMatchObject([
    {
      name: 'Gold bugs',
      community_url_identifier: 'gold',
      community_pic: expect.stringMatching(/community\.png$/),
      terms: {
        is_paid_community: true,
        categories: ['mutual_funds'],
        subscription_plans: [
          { period: 'Monthly', price: '399', days: '30' },
          { period: '1 Year', price: '4999', days: '365' },
        ],
      },
    },
  ]);

  // Each round needs the sheet again, so this also proves that leaving a composer without posting
  // brings it back.
  for (const composer of ['Post', 'Questions', 'Poll']) {
    await button(page.getByTestId('sheet'), composer).click();
    await expect(page.getByRole('textbox').first()).toBeVisible();
    await expect(page.getByTestId('sheet')).toBeHidden();
    // Some composers are left by Back and others by Close.
    await button(page, /^(Back|Close)$/).click();
  }
  await button(page.getByTestId('sheet'), 'Locked message').click();
  await expect.poll(() => lastScreen(page)).toEqual({ name: 'SendLockedMessage', params: { commID: 'started-1' } });
  await button(page, 'Back').click();

  await expect(page.getByText("Your community's posts will appear here.")).toBeVisible();
  await button(page.getByTestId('sheet'), 'Post').click();
  await expect(page.getByTestId('sheet')).toBeHidden();
  await page.getByRole('textbox', { name: 'Text of the post' }).fill('Welcome');
  await button(page, 'Post').click();
  await expect(page.getByText('Your first post is live')).toBeVisible();
  await expect(exactText(page, 'Post added successfully')).toBeVisible();
  expect(backend.callsOf('createPost')).toMatchObject([{ body: { community_id: 'started-1', spaces: [] } }]);
  // toMatchObject ignores extra keys, so the missing space_id needs a check of its own.
  expect(backend.callsOf('createPost')[0]!.body).not.toHaveProperty('space_id');
  // Once a first post exists, the sheet no longer returns as it did after the abandoned composers.
  await expect(page.getByTestId('sheet')).toBeHidden();

  await start(page, 'Silver bugs');
  await button(page, 'Create Community').click();
  await page.getByRole('checkbox', { name: 'Careers' }).click();
  await button(page, 'Next').click();
  await page.getByRole('switch').click();
  // The paid switch is turned on again, and none of the plans of 'Gold bugs' may appear.
  await expect(plans).toHaveCount(0);
  await button(page, 'Add a Plan').click();
  await button(page, 'Subscription Type').click();
  await expect(page.getByRole('radio')).toHaveCount(7);
});

test('a free community on request sends own titles and the confirmed questions', async ({ page, backend }) => {
  await enterOneOfSeveral(page, members.reader);
  await start(page, 'Savers');
  // Scripted before the click, because creating the community leads straight to the step that
  // loads the categories.
  backend.next('getCategories', { status: 500 });
  await button(page, 'Create Community').click();
  // An own title can be added while the list has failed. It survives the retry, stands first, and
  // loses its outer spaces.
  await page.getByPlaceholder('Write a title').fill(' Coach ');
  await button(page, 'Add').click();
  await button(page, 'Try again').click();
  await page.getByRole('checkbox', { name: 'Careers' }).click();
  await expect(page.getByRole('checkbox').first()).toHaveAccessibleName('Coach');
  await button(page, 'Next').click();
  await expect(page.getByText('Will this community be paid?')).toBeVisible();
  await button(page, 'Next').click();
  await page.getByRole('radio', { name: 'On request' }).click();
  await button(page, 'Next').click();

  for (const slot of [1, 2, 3, 4, 5]) await button(page, `Clear question ${slot}`).click();
  await button(page, 'Next').click();
  await expect(page.getByText('Please add at least one question')).toBeVisible();
  await page.getByRole('textbox', { name: 'Question 2' }).fill('Why?');
  await expect(page.getByText('Enter a minimum of 5 characters')).toBeVisible();
  await button(page, 'Next').click();
  // The confirmation numbers the filled questions only, so slot 2 appears as number 1. The request
  // keeps all five slots, with empty strings for the cleared ones.
  await expect(page.getByText('1. Why?')).toBeVisible();
  await button(page, 'Confirm').click();
  await button(page, 'Lets Get Started').click();
  await expect(button(page, 'Create')).toBeVisible();

  // A link left empty is omitted from the request, not sent as an empty string.
  expect(backend.callsOf('createCommunity')[0]?.body).not.toHaveProperty('community_url_identifier');
  // toEqual also rules out extra keys. The own title is sent as written, the listed category by
  // its lower-case key.
  expect(backend.state.startedCommunities[0]?.terms).toEqual({
    is_paid_community: false,
    community_type: 'FREE',
    community_id: 'started-1',
    categories: ['Coach', 'careers'],
    subscription_plans: [],
    access_type: 'on-request',
    questions: ['', 'Why?', '', '', ''],
  });
  // The home is the new community's, and its creator's.
  await button(page, 'Back').click();
  await expect.poll(() => namesOf(page)).toEqual(['Home']);
  await expect(page.getByRole('heading', { name: 'Savers' })).toBeVisible();
  await expect(button(page, 'Create')).toBeVisible();
  await open(page, 'Communities');
  await expect(buttonWith(page, 'Savers')).toBeVisible();
});

test('a community that is being created when its step is left is not created twice', async ({ page, backend }) => {
  await enterOneOfSeveral(page, members.reader);
  await start(page, 'Savers');
  const respond = backend.hold('createCommunity');
  await button(page, 'Create Community').click();
  // The step is left while the creation is unanswered. The reply then arrives on an earlier step
  // and still has to be reported.
  await page.goBack();
  await button(page, 'Leave').click();
  respond();
  await expect(exactText(page, 'Your community was created')).toBeVisible();
  // Next now passes over the name step and opens the categories, because the community exists
  // already.
  await button(page, 'Next').click();
  await expect(page.getByRole('checkbox', { name: 'Careers' })).toBeVisible();
  expect(await namesOf(page)).toEqual(['Home', 'CommunityDescribeSelf']);
});

test('the open community stays as it is while the wizard is open', async ({ page, backend }) => {
  await enterOneOfSeveral(page, members.creator);
  await start(page, 'Second thoughts');
  const { community_id } = brand;
  // The requested feeds must all belong to the community that was open before the wizard.
  for (const feed of bodiesOf(backend, 'fetchFeedPageDataV2')) expect(feed).toMatchObject({ community_id });
  await page.goBack();
  await expect(page.getByPlaceholder('Enter community name')).toBeHidden();
  // The first step back only leaves the name step; this one leaves the wizard and has to be
  // confirmed with Discard.
  await page.goBack();
  await button(page, 'Discard').click();
  await button(page, 'Back').click();
  await page.getByRole('tab', { name: 'Profile' }).click();
  await expect(button(page, 'Community Profile')).toBeVisible();
});
