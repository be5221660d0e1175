// A package's buy page, which the community's own domain serves.
import type { PackagePlan } from '../../src/api/records';
import { fetchCurrencyPrefix, groupIndian } from '../../src/lib/format/numbers';
import { DAY } from '../../src/lib/units';
import { isPaid, refuse } from '../chat/store';
import { MASTER_PACKAGE } from '../network/membership';
import { checkoutPage, escapeHtml, htmlPage, type Page, type Visit } from '../pages';
import type { State } from '../state';
import { inDays } from '../time';
import { letIn } from './chatSubscriptions';
import { purchaseOf } from './groupRecords';
import { bought, type KeptPackage, packageByCode } from './packageRecords';

const DAYS: Partial<Record<PackagePlan['period'], number>> = {
  monthly: 30,
  quarterly: 90,
  'semi annual': 180,
  yearly: 365,
};

const LIFETIME = 100 * 365;

const priceOf = ({ price, currency, period, days }: PackagePlan) =>
  `${fetchCurrencyPrefix(currency)}${groupIndian(price, 2)} ${days ? `for ${days} days` : period}`;

/**
 * Gives the buyer what the package holds, except cohorts and services, which need a plan or a time. The membership holds
 * every course, chat and live session.
 */
export function unlock(state: State, { code, offeringIds, buyers: holders }: KeptPackage, memberId: string) {
  const isMembership = code === MASTER_PACKAGE;
  const isListed = ({ _id }: { _id: string }) => offeringIds.includes(_id);
  const isIncluded = (offering: { _id: string }) => isMembership || isListed(offering);
  for (const { buyers } of state.courses.filter(isIncluded)) buyers[memberId] ??= Date.now();
  if (isMembership) for (const { buyers } of state.cohorts) buyers[memberId] ??= { at: Date.now() };
  const sold = [
    ...state.webinars.filter(isIncluded),
    ...state.lockedMessages.filter(({ id }) => offeringIds.includes(id)),
  ];
  for (const { buyers } of sold) if (!buyers.includes(memberId)) buyers.push(memberId);
  for (const group of state.automationGroups.filter(isListed)) {
    const [plan] = group.c_plan_array ?? [];
    if (plan) group.buyers[memberId] ??= purchaseOf(group, plan);
  }
  const end = holders[memberId]?.expiry ?? inDays(LIFETIME);
  for (const chat of state.chat.chats.values()) {
    if (offeringIds.includes(chat.data.id) || (isMembership && isPaid(chat))) letIn(state, chat, memberId, end);
  }
}

type Term = Pick<PackagePlan, 'period' | 'days'>;

/** A renewal adds its days to those that are left. Access for life stays. */
export function sell(state: State, kept: KeptPackage, memberId: string, { period, days = DAYS[period] }: Term) {
  const former = kept.buyers[memberId];
  const left = former?.expiry ? Math.max(0, (Date.parse(former.expiry) - Date.now()) / DAY) : 0;
  if (!former || former.expiry) kept.buyers[memberId] = bought(period, 0, days && days + left);
  unlock(state, kept, memberId);
}

/** The membership's address names the buyer by phone number, in place of a token. */
function withPhoneBuyer(visit: Visit): Visit {
  const buyer = visit.state.members.find(({ phone }) => phone === visit.url.searchParams.get('phone'));
  return { ...visit, member: () => buyer ?? refuse(404, 'Nobody has this phone number.') };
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
    complete: () => sell(state, kept, member().id, plan),
  }))(url.searchParams.has('phone') ? withPhoneBuyer(visit) : visit);
};
