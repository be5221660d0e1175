import type { Page } from '@playwright/test';

import { button, field, members, radio, signIn, signOut, tab, visibleText } from '../app';
import { checkOut, pay } from '../helpers/checkout';
import { compose, createFeed } from '../helpers/composing';
import { bubble, write } from '../helpers/conversation';
import { save } from '../helpers/forms';
import { expect, goBack, postLocked, startOffering, switchTo, test } from './steps';

const NEW_MEMBER = '5550000099';
const WELCOME = 'Welcome! Come and say hello:';
const GROUP = 'Early birds';
const OFFER = {
  teaser: 'What I would tell my younger self',
  price: '99',
  secret: 'Start sooner, and look less often.',
};

async function introduce(page: Page, firstName: string, lastName: string) {
  await field(page, 'Enter First name').fill(firstName);
  await field(page, 'Enter Last name').fill(lastName);
  await save(page);
  await expect(tab(page, 'Profile')).toBeVisible();
}

/** Creates a group that anybody can join, copies its link and opens it. */
async function createGroup(page: Page) {
  await startOffering(page, 'Group');
  await field(page, 'Group name').fill(GROUP);
  await save(page);
  await radio(page, 'Public Group').click();
  await button(page, 'COPY').click();
  await save(page);
  await expect(radio(page, 'Public Group')).toBeHidden();
  // Adds no first subscribers.
  await save(page);
  await expect(visibleText(page, 'No messages yet')).toBeVisible();
}

test('an empty community gets its first feed, post, group, member and sale', async ({ page, backend, context }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  backend.reset('newCommunity');
  const posts = page.getByTestId('feed-row');
  await page.goto('/');
  await signIn(page, members.creator);
  await introduce(page, 'Ishaan', 'Dravenholt');

  await startOffering(page, 'Feed');
  await createFeed(page, 'Town square');
  await button(page, 'Group').waitFor();
  await goBack(page);
  await createGroup(page);
  await goBack(page);

  await tab(page, 'Feed').click();
  await compose(page, 'Post');
  await field(page, 'Text of the post').fill(`${WELCOME} `);
  await field(page, 'Text of the post').press('End');
  await field(page, 'Text of the post').press('ControlOrMeta+V');
  await button(page, 'Post').click();
  await expect(posts.filter({ hasText: WELCOME })).toBeVisible();
  await postLocked(page, OFFER);

  await tab(page, 'Profile').click();
  await button(page, 'Invite People').click();
  await expect(page.getByText('Invite link copied')).toBeVisible();
  const invitation = new URL(await page.evaluate(() => navigator.clipboard.readText()));
  await signOut(page);
  await page.goto(invitation.pathname);
  await signIn(page, NEW_MEMBER);
  await introduce(page, 'Nila', 'Roy');

  await posts.filter({ hasText: WELCOME }).getByRole('link').click();
  await button(page, 'JOIN').click();
  await button(page, 'OK').click();
  await write(page, 'Hello, everybody!');
  await expect(bubble(page, 'Hello, everybody!')).toBeVisible();
  await goBack(page);

  await posts.filter({ hasText: OFFER.teaser }).getByText('Unlock @ ₹99').click();
  await pay(page, await checkOut(page, 'UNLOCK FOR ₹99'));
  await expect(visibleText(page, OFFER.secret)).toBeVisible();
  await goBack(page);

  await switchTo(page, members.creator);
  await posts.filter({ hasText: OFFER.teaser }).getByText('Unlock @ ₹99').click();
  await button(page, 'MEMBER DASHBOARD').click();
  await expect(visibleText(page, NEW_MEMBER)).toBeVisible();
});
