/*
 * Types the calls that look up a package by its reference code and those that change which
 * packages an offering belongs to.
 */
import type { PackageRecord } from '../records';
import { type Data, post, read } from '../row';

type PackagesOfOffering = {
  offering_id: string;
  offering_type: string;
  community_id: string;
  /**
   * The two lists carry the difference, not the whole selection: going from a and b to b and c
   * adds c and removes a.
   */
  ship_ids_to_add: string[];
  ship_ids_to_remove: string[];
  is_all_packages_added: boolean;
  is_part_of_package: boolean;
};

export const packageRows = {
  /** "one time" is lifetime access. */
  fetchPackage: read<{ ref_code: string }, Data<{ expiry: string; period_type: string; purchased_flag: boolean }>>(
    '/api/package/fetch/ref_code',
  ),
};

/** Called with a callback, unlike the rest of `communityApi`. */
export const packageCallbackRows = {
  addToPackages: post<PackagesOfOffering>('/v2/api/package/update_offering_from_ships', { changes: ['products'] }),
  fetchShipsByRefCode: read<{ ref_code: string }, Data<PackageRecord>>('/v2/api/package/fetch_ship_by_ref_code'),
};
