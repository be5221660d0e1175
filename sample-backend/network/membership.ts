import type { Member } from '../account/members';
import { SILENT } from '../chat/people';
import { isRunning } from '../offerings/packageRecords';
import type { State } from '../state';

/** The code of the package that is sold as the master subscription. */
export const MASTER_PACKAGE = 'year';

export const PACKAGE_PAGE = `/site/pick-package/${MASTER_PACKAGE}`;

export function hasPackage({ packages }: State, id: string) {
  const purchase = packages.find(({ code }) => code === MASTER_PACKAGE)?.buyers[id];
  return !!purchase && isRunning(purchase);
}

/**
 * Whether the member can buy single courses and webinars. Otherwise the package's URL takes their place, as it does for
 * one sample member.
 */
export const buysSingly = ({ metadata }: State, { id, role }: Member) =>
  id !== SILENT && role !== 'ADMIN' && !metadata.package_url;
