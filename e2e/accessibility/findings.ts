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

/** Runs axe-core and returns one line for each serious or critical finding. */
export async function findings(page: Page, area: string) {
  const { violations } = await new AxeBuilder({ page })
    // Runs in the page itself, instead of opening a second one for the results.
    .setLegacyMode()
    .options({ resultTypes: ['violations'], iframes: false })
    .disableRules(BROWSER_ONLY)
    .analyze();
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
