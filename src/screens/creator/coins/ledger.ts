import dayjs from 'dayjs';
import advancedFormat from 'dayjs/plugin/advancedFormat';

import type { CoinLedgerEntry, CoinLedgerPage } from '@/api/community/leaderboard';
import { sentCount } from '@/api/replies';
import { formatTime } from '@/lib/format/time';

dayjs.extend(advancedFormat);

export const PAGE_SIZE = 15;

export type LedgerRow = CoinLedgerEntry & { title: string; coin?: string; isFirst: boolean; isLast: boolean };
type LedgerItem = { key: string } & ({ month: string } | { row: LedgerRow });

const monthsOf = (page: CoinLedgerPage) => Object.entries(page.monthly_batched_ledger ?? {});

export const nextSkip = (page: CoinLedgerPage, _pages: unknown, skip: number) =>
  monthsOf(page).reduce((sum, [, entries]) => sum + sentCount(entries), 0) >= PAGE_SIZE ? skip + PAGE_SIZE : undefined;

export const entryTime = (time: string) => formatTime(time, 'Do MMM YY, hh:mm A');

/** Merges the pages in their own order. Score, criteria and coin come from the latest page that has them. */
export function walletOf(pages: CoinLedgerPage[]) {
  const coin = pages.findLast((page) => page.coin_details?.image)?.coin_details?.image;
  const names = pages[0]?.config_data ?? [];
  const months = new Map<string, CoinLedgerEntry[]>();
  // An award between two requests shifts the pages, so an entry can come twice.
  const seen = new Set<string>();
  for (const [key, entries] of pages.flatMap(monthsOf)) {
    const month = formatTime(key, 'MMM YYYY') || key;
    for (const entry of entries) {
      if (seen.has(entry._id)) continue;
      seen.add(entry._id);
      months.set(month, [...(months.get(month) ?? []), entry]);
    }
  }
  const items = [...months].flatMap(([month, entries]): LedgerItem[] => [
    { key: month, month },
    ...entries.map((entry, index) => {
      const title = names.find(({ value }) => value === entry.event_value)?.name ?? entry.name;
      return { key: entry._id, row: { ...entry, title, coin, isFirst: !index, isLast: index === entries.length - 1 } };
    }),
  ]);
  return {
    items,
    coin,
    score: pages.findLast((page) => page.current_user_score)?.current_user_score ?? {},
    criteria: pages.findLast((page) => page.config_data?.length)?.config_data ?? [],
  };
}
