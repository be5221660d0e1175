import { PAID, SILENT } from '../chat/people';
import { refuse } from '../chat/store';
import { checkoutPage, type Page } from '../pages';
import type { State } from '../state';

export const PACKAGE_PAGE = '/checkout/package';

export const hasPackage = ({ packageBuyers }: State, id: string) => id === PAID || packageBuyers.includes(id);

/** With a package URL every course and webinar link leads to it, so only one sample member gets it. */
export const packageUrlFor = (id: string) => (id === SILENT ? PACKAGE_PAGE : undefined);

const checkout = checkoutPage(({ state, member }) => ({
  title: 'Everything for a year',
  price: '₹4,999',
  complete: () => state.packageBuyers.push(member().id),
}));

/** This page gets no token: the buyer is identified by phone number. */
export const packageCheckout: Page = (visit) => {
  const buyer = visit.state.members.find(({ phone }) => phone === visit.url.searchParams.get('phone'));
  return checkout({ ...visit, member: () => buyer ?? refuse(404, 'Nobody has this phone number.') });
};
