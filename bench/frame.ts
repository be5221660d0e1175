import type { Page } from '@playwright/test';

import type { SampleBackend } from '../sample-backend/server';

/** The context passed to each benchmark subject. */
export type Bench = {
  backend: SampleBackend;
  /** Opens a phone-sized page in a fresh browser profile; "/" is the app. */
  newPage: () => Promise<Page>;
  /** Builds the bare shell and returns its URL on the same server. */
  bareShell: () => Promise<string>;
};

/** One table row. With `against`, `atMost` limits the ratio of the medians; otherwise the app's median. */
export type Measure = { name: string; unit?: string; app: number[]; against?: number[]; atMost?: number };

/** The default export of each file in `subjects/`. */
export type Subject = (bench: Bench) => Promise<Measure[]>;

const WARM_UPS = 2;
const COUNTED = 11;

/** Runs the contenders alternately and returns each one's results, without the warm-up rounds. */
export async function inTurns<T>(...contenders: (() => Promise<T>)[]) {
  const results = contenders.map((): T[] => []);
  for (let round = 0; round < WARM_UPS + COUNTED; round++) {
    for (const [index, run] of contenders.entries()) {
      const result = await run();
      if (round >= WARM_UPS) results[index]!.push(result);
    }
  }
  return results;
}

const median = (values: number[]) => [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? NaN;

function withSpread(values: number[], unit = '') {
  const [middle, least, most] = [median(values), Math.min(...values), Math.max(...values)].map(Math.round);
  return `${middle} ${unit}`.trim() + (least === most ? '' : ` (${least}–${most})`);
}

function cellsOf({ name, unit, app, against, atMost }: Measure) {
  const value = against ? median(app) / median(against) : median(app);
  const target =
    atMost === undefined ? ['', ''] : [`≤ ${atMost}${against ? ' ×' : ''}`, value <= atMost ? 'yes' : 'NO'];
  return [
    name,
    withSpread(app, unit),
    ...(against ? [withSpread(against, unit), value.toFixed(2)] : ['', '']),
    ...target,
  ];
}

/** Formats the measures as a Markdown table. */
export function tableOf(measures: Measure[]) {
  const head = ['measure', 'app', 'bare shell, or as named', 'ratio', 'target', 'met'];
  const rows = measures.map(cellsOf);
  const widths = head.map((_, column) => Math.max(...[head, ...rows].map((row) => row[column]!.length)));
  return [head, widths.map((width) => '-'.repeat(width)), ...rows]
    .map((row) => `| ${row.map((cell, column) => cell.padEnd(widths[column]!)).join(' | ')} |`)
    .join('\n');
}
