import type { Page } from '@playwright/test';

import { button, open } from '../app';

export const strip = (page: Page) => page.getByTestId('sample-strip').filter({ visible: true });

export const sample = (page: Page) => page.getByTestId('sample-page').filter({ visible: true });

/** Opens the list of designs from the developer page, then presses these buttons. */
export async function openSamples(page: Page, ...names: (string | RegExp)[]) {
  await open(page, 'NetworkLogs');
  await button(page, 'Sample designs').click();
  for (const name of names) await button(sample(page), name).click();
}

/** The names of the list's buttons, such as "Jexa, Navy: Home". */
export async function pageNames(page: Page) {
  const buttons = sample(page).getByRole('button');
  await buttons.first().waitFor();
  return buttons.evaluateAll((all) => all.map(({ ariaLabel }) => ariaLabel!));
}
