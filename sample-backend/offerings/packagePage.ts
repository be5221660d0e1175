// A package's buy page, which the community's own domain serves.
import type { PackagePlan } from '../../src/api/records';
import { fetchCurrencyPrefix, groupIndian } from '../../src/lib/format/numbers';
import { addMembers } from '../chat/changes';
import { refuse } from '../chat/store';
import { MASTER_PACKAGE, withPhoneBuyer } from '../network/membership';
import { checkoutPage, escapeHtml, htmlPage, type Page } from '../pages';
import type { State } from '../state';
import { purchaseOf } from './groupRecords';
import { bought, type KeptPackage, packageByCode } from './packageRecords';

const DAYS: Partial<Record<PackagePlan['period'], number>> = {
  monthly: 30,
  quarterly: 90,
  'semi annual': 180,
  yearly: 365,
};

const priceOf = ({ price, currency, period, days }: PackagePlan) =>
  `${fetchCurrencyPrefix(currency)}${groupIndian(price, 2)} ${days ? `for ${days} days` : period}`;

/** Gives the buyer what the package holds, except cohorts and services, which need a plan or a time. */
function unlock(state: State, { offeringIds }: KeptPackage, memberId: string) {
  const isIncluded = ({ _id }: { _id: string }) => offeringIds.includes(_id);
  for (const { buyers } of state.courses.filter(isIncluded)) buyers[memberId] ??= Date.now();
  const sold = [
    ...state.webinars.filter(isIncluded),
    ...state.lockedMessages.filter(({ id }) => offeringIds.includes(id)),
  ];
  for (const { buyers } of sold) if (!buyers.includes(memberId)) buyers.push(memberId);
  for (const group of state.automationGroups.filter(isIncluded)) {
    const [plan] = group.c_plan_array ?? [];
    if (plan) group.buyers[memberId] ??= purchaseOf(group, plan);
  }
  for (const chat of state.chat.chats.values()) {
    if (offeringIds.includes(chat.data.id) && !chat.members.has(memberId)) addMembers(state, chat, [memberId]);
  }
}

/** Lists the plans; `planID` in the query string opens that plan's checkout. */
export const packagePage: Page = (visit) => {
  const { state, url } = visit;
  const code = url.pathname.split('/').at(-1)!;
  const kept = packageByCode(state, code);
  if (!kept.is_active) refuse(410, 'This package is sold out.');
  const { plans = [] } = kept.payment_options.find(({ ref_code }) => ref_code === code)!;
  const plan = plans.find(({ id }) => id === url.searchParams.get('planID'));
  if (!plan) {
    const links = plans.map((offered) => {
      const query = new URLSearchParams([...url.searchParams, ['planID', offered.id]]);
      return `<a href="?${query}">${priceOf(offered)}</a>`;
    });
    return htmlPage(kept.name, `<p>${escapeHtml(kept.description.text ?? '')}</p>${links.join('')}`);
  }
  return checkoutPage(({ member }) => ({
    title: kept.name,
    price: priceOf(plan),
    complete() {
      const { id } = member();
      kept.buyers[id] = bought(plan.period, 0, plan.days ?? DAYS[plan.period]);
      unlock(state, kept, id);
      if (kept.code === MASTER_PACKAGE) state.packageBuyers.push(id);
    },
  }))(url.searchParams.has('phone') ? withPhoneBuyer(visit) : visit);
};
