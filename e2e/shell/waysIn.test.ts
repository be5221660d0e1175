import { button, enter, expect, members, namesOf, tab, test, visibleText } from '../app';

/** What to press, and a text of the screen that opens. */
type Way = [name: string, shows: string];

const coffeeCorner: Record<'creator' | 'paying', Way[]> = {
  creator: [
    ['Exclusive content', 'Add Exclusive Content'],
    ['Collaborate', 'Verify partner'],
    ['GST certificate', 'Verify your GST certificate'],
    ['My dashboard', 'Total Members'],
  ],
  paying: [
    ['Club benefits', 'The Compounders Club'],
    ['Affiliate links', 'Options from the ground up'],
    ['Your broker', 'Banyan Trade'],
    ['Club offers', 'Fixed deposits'],
  ],
};

for (const role of ['creator', 'paying'] as const) {
  test(`the default community's shortcuts open filled screens: ${role}`, async ({ page }) => {
    await enter(page, members[role]);
    await button(page, /switch feed/).click();
    await button(page, 'See more feeds').click();
    await button(page, 'Coffee corner').click();
    for (const [name, shows] of coffeeCorner[role]) {
      await button(page, name).click();
      await expect(visibleText(page, shows).first(), name).toBeVisible();
      if ((await namesOf(page)).length > 1) await button(page, 'Back').click();
      else await tab(page, 'Feed').click();
    }
  });
}
