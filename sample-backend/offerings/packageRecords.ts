// Packages ("ships"): bundles of offerings. The community's creator owns all of them.
import type { PackagePlan, PackageRecord } from '../../src/api/records';
import { DAY } from '../../src/lib/units';
import { cast } from '../account/cast';
import type { Member } from '../account/members';
import { refuse } from '../chat/store';
import { badge, cover, type Subject } from '../pictures';
import type { State } from '../state';
import { inDays } from '../time';
import { OFFERING_HOST } from './sales';

/** Without `expiry` the access is for life. */
export type PackagePurchase = { boughtOn: string; expiry?: string; period: PackagePlan['period'] };

export type KeptPackage = Required<
  Pick<PackageRecord, 'id' | 'name' | 'description' | 'assets' | 'is_active' | 'payment_options'>
> & {
  /** Ends the package's links. */
  code: string;
  /** The ids of the offerings in it, of any kind. */
  offeringIds: string[];
  /** By member id. */
  buyers: Record<string, PackagePurchase>;
};

const plan = (period: PackagePlan['period'], price: number, more?: Partial<PackagePlan>): PackagePlan => ({
  id: `plan-${period}-${price}`,
  period,
  price,
  currency: 'INR',
  ...more,
});

const option = (ref_code: string, ...plans: PackagePlan[]) => ({
  id: `option-${ref_code}`,
  ref_code,
  link: `https://${OFFERING_HOST}/package/${ref_code}`,
  plans,
});

export const bought = (period: PackagePlan['period'], daysAgo: number, daysLeft?: number): PackagePurchase => ({
  period,
  boughtOn: inDays(-daysAgo),
  expiry: daysLeft === undefined ? undefined : inDays(daysLeft),
});

const YEAR_HTML = `<p><b>Every course, chat and live session</b> of the community, for one price.</p>
<h3>What you get</h3>
<ul><li>All recorded courses, with their certificates</li><li>The members' channel and group</li>
<li>A seat in <i>every</i> webinar</li></ul>
<p>Not sure yet? Read <a href="https://community.example/year">what members say</a>.</p>`;

const STARTER_HTML = `<p>For your <u>first year</u> of investing, in three steps:</p>
<ol><li>Learn to read a balance sheet</li><li>Ask in the beginners' group</li><li>Join us live</li></ol>`;

type Row = [code: string, name: string, subject: Subject, text: string];

// prettier-ignore
const ROWS: Row[] = [
  ['year', 'Everything for a year', 'membership', 'Every course, chat and live session, for one price.'],
  ['starter', 'First steps', 'students', 'A course, a group and a live session for your first year of investing.'],
  ['trader', "Trader's desk", 'markets', 'Morning notes, swing ideas and the weekly chart review.'],
  ['tax', 'Tax season', 'taxes', 'Checklists and live help from April until you have filed.'],
  ['retire', 'Retire early', 'retirement', 'Find your number, and the monthly saving that gets you there.'],
  ['funds', 'Fund picker', 'funds', 'How to compare funds, and our shortlist each quarter.'],
  ['home', 'First home', 'property', 'From the down payment to the last instalment.'],
  ['gold', 'Gold and bonds', 'gold', 'The quiet half of a portfolio, explained.'],
  ['family', 'Family cover', 'insurance', 'Term and health policies without the sales talk.'],
  ['global', 'Going global', 'world', 'Investing abroad: routes, limits and taxes.'],
  ['founders', "Founders' circle", 'founders', 'Money questions of people who run a company.'],
  ['cards', 'Card points', 'cards', 'Get more from the spending that you do anyway.'],
  ['salary', 'First salary', 'careers', 'What to do with it, in the right order.'],
  ['crypto', 'Crypto basics', 'crypto', 'What it is, what can go wrong and how it is taxed.'],
  ['books', 'Book club', 'reading', 'One money book a month, discussed live.'],
  ['rainy', 'Rainy day', 'savings', 'Build six months of expenses in a year.'],
  ['banks', 'Bank stocks', 'bank', 'Read a lender the way an analyst does.'],
  ['dividends', 'Dividend diary', 'growth', 'A real income portfolio, followed month by month.'],
  ['live', 'Live pass', 'live', 'A seat in every live session, with the recordings.'],
  ['meetups', 'City meetups', 'meetup', 'Four evenings a year with members near you.'],
  ['mentor', 'Mentor hours', 'coffee', 'Small calls in which your questions set the agenda.'],
  ['freelance', 'Freelancers', 'trail', 'Budgets and advance tax on an uneven income.'],
  ['talks', 'Guest talks', 'talk', 'Fund managers and authors, unedited.'],
  ['ipo', 'IPO watch', 'markets', 'Each prospectus in two pages.'],
  ['college', 'College fund', 'students', "Save for a child's degree without guessing."],
  ['debt', 'Debt free', 'cards', 'A plan to close your loans, dearest first.'],
  ['index', 'Index only', 'funds', 'Three funds and one hour a year.'],
  ['nri', 'Money from abroad', 'world', 'Accounts, transfers and returns for non-residents.'],
  ['couples', 'Money for two', 'coffee', 'Joint goals, separate habits.'],
  ['parents', "Parents' money", 'retirement', 'Help your parents with income, cover and paperwork.'],
  ['rent', 'Rental income', 'property', 'Yields, tenants and listed property trusts.'],
  ['small', 'Small companies', 'growth', 'How to research what no analyst covers.'],
  ['esop', 'Stock options', 'founders', 'Value, exercise and sell what your employer grants.'],
  ['wills', 'Wills and nominees', 'insurance', 'Make sure that your family can find and claim it all.'],
  ['budget', 'Budget week', 'taxes', 'The announcements that change your take-home pay.'],
  ['results', 'Results season', 'reading', 'Twenty quarterly reports, read together.'],
  ['deposits', 'Better deposits', 'bank', 'Ladders, small banks and what is insured.'],
  ['break', 'Career break', 'trail', 'Afford a year off.'],
  ['campus', 'Campus pass', 'careers', 'The basics at a student price.'],
  ['launch', 'Founding members', 'meetup', 'The lifetime offer of our first month.'],
];

const STARTER_OFFERINGS = [
  'channel-bought',
  'group-bought',
  'group-results',
  'webinar-index-funds',
  'course-first-portfolio',
];

const details = (): Record<string, Partial<KeptPackage> & { html?: string }> => ({
  year: {
    html: YEAR_HTML,
    offeringIds: [...STARTER_OFFERINGS, 'course-options'],
    buyers: { [cast.leela]: bought('yearly', 120, 245) },
    payment_options: [
      option('year', plan('monthly', 1499), plan('yearly', 11999, { upsell_price: 17988 })),
      option(
        'year-abroad',
        plan('custom', 39, { days: 45, currency: 'USD' }),
        plan('one time', 999, { currency: 'USD' }),
      ),
    ],
  },
  starter: { html: STARTER_HTML, offeringIds: [...STARTER_OFFERINGS] },
  trader: {
    offeringIds: ['group-screener', 'course-options', 'webinar-opening-bell', 'locked-portfolio-review', '1v1-review'],
    buyers: { [cast.kabir]: bought('quarterly', 20, 70) },
  },
  tax: {
    offeringIds: ['group-tax-desk', 'locked-tax-checklist', '1v1-tax'],
    buyers: { [cast.kabir]: bought('monthly', 27, 3) },
  },
  retire: { offeringIds: ['course-rent-or-buy', '1v1-retire'], buyers: { [cast.kabir]: bought('one time', 200) } },
  funds: {
    offeringIds: ['webinar-index-funds', 'course-balance-sheet', '1v1-first-sip'],
    buyers: { [cast.kabir]: bought('monthly', 32, -2) },
  },
  launch: { is_active: false },
});

export function samplePackages() {
  const byCode = details();
  return ROWS.map(([code, name, subject, text], index): KeptPackage => {
    const { html = '', ...more } = byCode[code] ?? {};
    const monthly = 299 + 100 * (index % 5);
    return {
      id: `ship-${code}`,
      code,
      name,
      description: { text, rich_text: html },
      assets: { logo: badge(subject), banner: cover(subject), logo_cover: cover(subject) },
      is_active: true,
      payment_options: [option(code, plan('monthly', monthly), plan('yearly', 10 * monthly + 9))],
      offeringIds: [],
      buyers: {},
      ...more,
    };
  });
}

/** Accepts the code of the package or of one of its payment options. */
export const packageByCode = ({ packages }: State, code: string) =>
  packages.find((kept) => kept.code === code || kept.payment_options.some(({ ref_code }) => ref_code === code)) ??
  refuse(404, 'This package is no longer there.');

export const packagesHolding = ({ packages }: State, offeringId: string) =>
  packages.filter(({ offeringIds }) => offeringIds.includes(offeringId));

/** An offering's `ship_ids`. */
export const shipIdsOf = (state: State, offeringId: string) => packagesHolding(state, offeringId).map(({ id }) => id);

export const isRunning = ({ expiry }: PackagePurchase) => !expiry || Date.parse(expiry) > Date.now();

const WEEK = 7 * DAY;

function purchaseFields({ boughtOn, expiry, period }: PackagePurchase) {
  const left = expiry ? Date.parse(expiry) - Date.now() : Infinity;
  return {
    purchased_flag: left > 0,
    is_previously_purchased: left <= 0,
    is_subscription_about_to_expire: left > 0 && left < WEEK,
    is_subscription_expired_within_n_days: left <= 0 && left > -WEEK,
    last_purchased_on: boughtOn,
    expiry,
    period_type: period,
  };
}

/** A package as the lists return it. With a viewer, it includes their purchase. */
export function packageReply({ id, code, name, description, assets, buyers }: KeptPackage, viewer?: Member) {
  const purchase = viewer && buyers[viewer.id];
  return {
    id,
    _id: id,
    name,
    description,
    assets,
    c_url_identifier: code,
    default_package_ref_code: code,
    redirection_url: `/site/pick-package/${code}`,
    ...(purchase && purchaseFields(purchase)),
  } satisfies PackageRecord & { redirection_url: string };
}
