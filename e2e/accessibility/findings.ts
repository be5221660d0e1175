import { AxeBuilder } from '@axe-core/playwright';
import type { Page } from '@playwright/test';

import { faintColors } from './faintColors';

/** Rules about web pages that have no counterpart on a phone. */
const BROWSER_ONLY = ['document-title', 'html-has-lang', 'scrollable-region-focusable'];

type Contrast = { fgColor?: string; bgColor?: string; contrastRatio?: number };

function isExcepted(area: string, { fgColor, bgColor }: Contrast) {
  return [...(faintColors.everywhere ?? []), ...(faintColors[area] ?? [])].some(
    ({ text, on = bgColor }) => text.toLowerCase() === fgColor && on?.toLowerCase() === bgColor,
  );
}

/** Runs axe-core, or only the given rules, and returns one line for each serious or critical finding. */
export async function findings(page: Page, area: string, rules?: string[]) {
  // Injects axe-core only once per page.
  const isLoaded = await page.evaluate(() => 'axe' in window);
  const axe = new AxeBuilder({ page, ...(isLoaded && { axeSource: 'void 0' }) })
    // Runs in the page itself, instead of opening a second one for the results.
    .setLegacyMode()
    .options({ resultTypes: ['violations'], iframes: false });
  const { violations } = await (rules ? axe.withRules(rules) : axe.disableRules(BROWSER_ONLY)).analyze();
  const lines = violations.flatMap(({ id, help, nodes }) =>
    nodes.flatMap(({ impact, html, any }) => {
      if (impact !== 'serious' && impact !== 'critical') return [];
      const element = html.replace(/ (class|style|dir)="[^"]*"/g, '').slice(0, 160);
      if (id !== 'color-contrast') return `${help} (${id}): ${element}`;
      const colors: Contrast = any[0]?.data ?? {};
      if (isExcepted(area, colors)) return [];
      return `${colors.fgColor} on ${colors.bgColor} has a contrast of ${colors.contrastRatio}: ${element}`;
    }),
  );
  return [...new Set(lines)];
}
