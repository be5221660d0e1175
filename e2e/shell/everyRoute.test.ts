import { enter, expect, members, namesOf, open, test } from '../app';
import { tables } from '../visits/all';

const noWayBack = [
  'Home',
  'BottomTabs',
  'FeedScreen',
  'AddUserDetails',
  'LoadingLogoutScreen',
  'LogoutAllInitialScreen',
];

/** Wizard steps that are left by the system's back key or gesture. */
const noBackArrow = [
  'CommunityAddPicture',
  'CommunityName',
  'CommunityDescribeSelf',
  'CommunitySubscription',
  'CommunityStartReady',
];

// The types make sure that the visits name every route.
for (const [area, visits] of Object.entries(tables.main)) {
  const names = Object.keys(visits).filter((name) => !noWayBack.includes(name));

  test(`every ${area} route opens without parameters and can navigate back`, async ({ page }) => {
    test.setTimeout(60_000 + names.length * 10_000);
    await enter(page, members.creator);
    expect(await page.evaluate('navigationRef.getRootState().routeNames')).toEqual(expect.arrayContaining(names));

    for (const name of names) {
      await open(page, name);
      await expect(page.getByLabel('Loading').filter({ visible: true }), name).toHaveCount(0);
      const back = page.getByRole('button', { name: 'Back' }).filter({ visible: true }).first();
      // Retry: some screens take a moment to close, and some leave another one beneath.
      await expect(async () => {
        if (await back.count()) await back.click({ timeout: 2000 });
        else if (noBackArrow.includes((await namesOf(page)).at(-1)!)) await page.evaluate('navigationRef.goBack()');
        expect(await page.getByRole('tab', { name: 'Feed' }).isVisible()).toBe(true);
      }, name).toPass({ intervals: [50], timeout: 30_000 });
    }
  });
}
