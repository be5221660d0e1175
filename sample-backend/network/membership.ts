import type { Member } from '../account/members';
import { PAID, SILENT } from '../chat/people';
import { refuse } from '../chat/store';
import { checkoutPage, type Page, type Visit } from '../pages';
import type { State } from '../state';

export const PACKAGE_PAGE = '/checkout/package';

/** The code of the package that is sold as the master subscription. */
export const MASTER_PACKAGE = 'year';

export const hasPackage = ({ packageBuyers }: State, id: string) => id === PAID || packageBuyers.includes(id);

/**
 * Whether the member can buy single courses and webinars. Otherwise the package's URL takes their place, as it does for
 * one sample member.
 */
export const buysSingly = ({ metadata }: State, { id, role }: Member) =>
  id !== SILENT && role !== 'ADMIN' && !metadata.package_url;

const checkout = checkoutPage(({ state, member }) => ({
  title: 'Everything for a year',
  price: '₹4,999',
  complete: () => state.packageBuyers.push(member().id),
}));

/** The master package's page gets no token: the buyer is identified by phone number. */
export function withPhoneBuyer(visit: Visit): Visit {
  const buyer = visit.state.members.find(({ phone }) => phone === visit.url.searchParams.get('phone'));
  return { ...visit, member: () => buyer ?? refuse(404, 'Nobody has this phone number.') };
}

export const packageCheckout: Page = (visit) => checkout(withPhoneBuyer(visit));
