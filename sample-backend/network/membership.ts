import { PAID, SILENT } from '../chat/people';
import { refuse } from '../chat/store';
import { checkoutPage, type Page, type Visit } from '../pages';
import type { State } from '../state';

export const PACKAGE_PAGE = '/checkout/package';

/** The code of the package that is sold as the master subscription. */
export const MASTER_PACKAGE = 'year';

export const hasPackage = ({ packageBuyers }: State, id: string) => id === PAID || packageBuyers.includes(id);

/** With a package URL every course and webinar link leads to it, so only one sample member gets it. */
export const packageUrlFor = (id: string) => (id === SILENT ? PACKAGE_PAGE : undefined);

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
