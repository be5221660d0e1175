import type { Page } from '@playwright/test';

import { brand } from '../../sample-backend/brand';
import { button, expect, signIn, tab } from '../app';

/** The brand's own values, in the script that the page starts with. */
const OWN_VALUES = String.raw`\"native\":{`;

/** Serves the app as a build for several communities: with the line that makes a brand one. */
export async function serveSeveral(page: Page) {
  await page.route('**/index-*.js', async (route) => {
    const response = await route.fetch();
    const script = await response.text();
    const body = script.replace(OWN_VALUES, String.raw`${OWN_VALUES}\"myCommunity\":\"true\"`);
    await route.fulfill({ response, body });
  });
}

/** Opens a community from the list. */
export async function choose(page: Page, community: string) {
  await button(page, community).click();
  await expect(tab(page, 'Profile')).toBeVisible();
}

/** Signs in to such a build and opens the sample community. */
export async function enterOneOfSeveral(page: Page, number: string) {
  await serveSeveral(page);
  await page.goto('/');
  await signIn(page, number);
  await choose(page, brand.app_name);
}
