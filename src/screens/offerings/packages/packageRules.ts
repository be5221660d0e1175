import type { PackagePlan, PackageRecord } from '@/api/records';
import { fetchCurrencyPrefix, groupIndian } from '@/lib/format/numbers';

const STANDARD_DAYS: Partial<Record<string, number | string>> = {
  monthly: 30,
  quarterly: 90,
  'semi annual': 180,
  yearly: 365,
  'one time': 'unlimited',
};

export function planTitle({ period, days }: Pick<PackagePlan, 'period' | 'days'>) {
  const length = days || STANDARD_DAYS[period];
  return length ? `${period} plan (${length} days)` : `${period} plan`;
}

export const planPrice = (amount: number, currency: string | undefined) =>
  fetchCurrencyPrefix(currency) + groupIndian(Math.abs(Number(amount) || 0), 2);

/** The packages loaded so far. */
export type PackageList = { packages: { id: string; name: string }[]; hasNext: boolean };

export const listOf = (records: PackageRecord[], hasNext: boolean): PackageList => ({
  packages: records.map(({ id, _id, name }) => ({ id: String(id ?? _id), name })),
  hasNext: !!hasNext,
});

export const isAllTicked = (list: PackageList | undefined, ticked: string[]) =>
  !!list?.packages.length && !list.hasNext && list.packages.every(({ id }) => ticked.includes(id));

type Choice = {
  isPartOfPackage: boolean;
  /** The packages that hold the offering now. */
  held: string[];
  /** May include packages that aren't listed yet. */
  ticked: string[];
  list: PackageList | undefined;
};

export function updateOf({ isPartOfPackage, held, ticked, list }: Choice) {
  const kept = isPartOfPackage ? ticked : [];
  return {
    ship_ids_to_add: kept,
    ship_ids_to_remove: held.filter((id) => !kept.includes(id)),
    is_all_packages_added: isAllTicked(list, kept),
    is_part_of_package: isPartOfPackage,
  };
}

export function savedText({ isPartOfPackage, ticked }: Pick<Choice, 'isPartOfPackage' | 'ticked'>) {
  if (!isPartOfPackage) return 'This offering is available individually for users to purchase.';
  return ticked.length ? 'Successfully added packages' : 'Successfully removed packages';
}
