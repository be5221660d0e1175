// WhatsApp and Telegram groups. The community's creator owns all of them.
import type {
  AutomationGroupRecord,
  AutomationKind,
  AutomationSubscription,
} from '../../src/api/account/automationGroups';
import type { OfferedPlan } from '../../src/api/records';
import type { WithStatus } from '../../src/features/selling/status';
import { SECOND } from '../../src/lib/units';
import type { Member } from '../account/members';
import { PAID } from '../chat/people';
import { refuse } from '../chat/store';
import { cover } from '../pictures';
import type { State } from '../state';
import { inDays } from '../time';
import { listedOffers } from './offers';
import { shipIdsOf } from './packageRecords';
import { affiliateProgramme, isCreator, linksOf } from './sales';

/** `subscription` has no `end_at` for lifetime access. */
export type GroupPurchase = { plan: OfferedPlan; subscription: AutomationSubscription };

/** The record without the fields that depend on who asks. */
export type KeptGroup = AutomationGroupRecord & {
  createdAt: string;
  /** By member id. */
  buyers: Partial<Record<string, GroupPurchase>>;
};

const PERIOD_DAYS: Partial<Record<string, number>> = { monthly: 30, quarterly: 91, 'semi annual': 182, yearly: 365 };

export const daysOf = ({ channelPeriod, channelDays }: OfferedPlan) =>
  channelPeriod === 'custom' ? Number(channelDays) : PERIOD_DAYS[channelPeriod];

const invite = (code: string) => ({ telegram_invite_link: `https://telegram.example/+${code}` });

/** `days` until the subscription ends; negative once it has expired. */
export const purchaseOf = (group: KeptGroup, plan: OfferedPlan, days = daysOf(plan)): GroupPurchase => ({
  plan,
  subscription: {
    end_at: days === undefined ? undefined : inDays(days),
    olvopay_joining_flag: true,
    ...(group.c_type.startsWith('telegram') && { olvopay_joining_details: invite(`${group.c_url_identifier}-7Kq2`) }),
  },
});

const plan = (channelPrice: number, channelPeriod: OfferedPlan['channelPeriod'], more?: Partial<OfferedPlan>) => ({
  planID: `plan-${channelPrice}`,
  channelPrice,
  channelPeriod,
  ...more,
});

const PENDING = { c_status: 'CreatedByCreatorAndValidationByTeamZovePending', c_published_flag: false } as const;

/** Makes a new offering pending, and passes its validation after a moment. */
export function submitted<T extends WithStatus>(offering: T) {
  const published: WithStatus = { c_status: 'PublishedAndSelling', c_published_flag: true };
  setTimeout(() => Object.assign(offering, published), 20 * SECOND).unref();
  return Object.assign(offering, PENDING);
}

type Row = [code: string, kind: AutomationKind, name: string, more: Partial<KeptGroup>];

// prettier-ignore
const rows = (): Row[] => [
  ['swing', 'whatsapp_group', 'Swing traders, daily setups', {
    c_pic: cover('markets'),
    c_des:
      'Three charts every morning before the open, with entry, stop and the reason for both. On Fridays we go through ' +
      'the trades that went wrong, mine first. Bring your own charts on Saturdays: I mark up five of them for everybody.',
    category: 'Trading',
    c_plan_array: [plan(799, 'monthly'), plan(1499, 'custom', { channelDays: 60, discountPercentage: 6 }), plan(4999, 'one time')],
    affiliateData: affiliateProgramme('group-swing', 'automationgroups', 4999),
    faqs: [
      { que: 'When do the setups arrive?', ans: 'At 8:30 on every trading day, so you have time before the open.' },
      { que: 'Is it for beginners?', ans: 'You should know what a stop loss is. We explain the rest as we go.' },
    ],
    c_welcome_msg: 'Welcome! Start with the pinned message.',
    c_prefix: 'Swing',
  }],
  ['results', 'telegram_channel', 'Results season, live', {
    c_pic: cover('growth'),
    c_des: 'Quarterly results in five lines, within the hour. Banks and small companies have a channel each.',
    category: 'Investing',
    c_plan_array: [plan(349, 'monthly'), plan(899, 'quarterly', { discountPercentage: 14 })],
    affiliateData: affiliateProgramme('group-results', 'automationgroups', 899, 10),
    c_whitelabel_url: 'ishaan.example/g/results',
    s_a_l: true,
    l_u_p: 'community.example',
    is_redirection_needed_on_package_crud_page: true,
  }],
  ['screener', 'telegram_group', 'The dividend screener', {
    c_pic: cover('funds'),
    c_des: 'A spreadsheet of 200 companies with ten years of payouts, updated every Sunday.',
    category: 'Tools',
    c_g_s_flag: true,
    c_plan_array: [plan(1999, 'one time')],
  }],
  ['tax-desk', 'whatsapp_group', 'Tax desk', {
    c_pic: cover('taxes'),
    c_des: 'Ask a chartered accountant before you file.',
    category: 'Taxes',
    a_e_f: true,
    c_plan_array: [plan(499.5, 'quarterly'), plan(1499, 'yearly')],
  }],
  ['first-home', 'telegram_group', 'First home club', {
    c_pic: cover('property'),
    c_des: 'Loan offers, builders and paperwork, compared by people who are buying this year.',
    c_plan_array: [plan(1199, 'semi annual')],
  }],
  ['gold', 'telegram_channel', 'Gold and silver watch', {
    c_pic: cover('gold'),
    c_des: 'One note a week on prices, bonds and making charges.',
    c_plan_array: [plan(149, 'monthly')],
  }],
  ['retire', 'whatsapp_group', 'Retire at fifty', { ...PENDING, c_des: 'Monthly check-ins on your savings rate.' }],
  ['ipo', 'telegram_group', 'IPO week', {
    c_status: 'Completed',
    c_pic: cover('markets'),
    c_des: 'We read the prospectus so that you can skip it.',
  }],
  ['crypto', 'telegram_channel', 'Crypto signals', {
    c_status: 'Rejected',
    c_published_flag: false,
    c_pic: cover('crypto'),
    c_des: 'Two notes a week on the large coins, and when to stay out.',
  }],
  ['budget-day', 'whatsapp_group', 'Budget day war room', {
    c_status: 'CompletedByZove',
    c_pic: cover('bank'),
    c_des: 'What the speech means for your tax, minute by minute, and your questions until midnight.',
    c_zove_completed_reason: 'The group has reached the most members that WhatsApp allows.',
  }],
  ['campus', 'whatsapp_group', 'Campus investors', {
    c_pic: cover('students'),
    c_des: 'Start with 500 rupees a month. Students from nine cities compare notes, and seniors answer.',
    category: 'Investing',
    c_plan_array: [plan(99, 'monthly')],
  }],
  ['abroad', 'telegram_channel', 'Investing abroad', {
    c_pic: cover('world'),
    c_des: 'Funds, brokers and exchange rates for people who earn in rupees and buy in dollars.',
    category: 'Investing',
    c_plan_array: [plan(2499, 'yearly')],
  }],
];

/** A group on sale. Its id is "group-" and its link code. */
export const keptGroup = (code: string, c_type: AutomationKind, more: Partial<KeptGroup>): KeptGroup => ({
  _id: `group-${code}`,
  c_type,
  c_url_identifier: code,
  c_status: 'PublishedAndSelling',
  c_published_flag: true,
  c_plan_array: [plan(299, 'monthly')],
  createdAt: inDays(0),
  buyers: {},
  ...more,
});

/** The paying member has bought every published group, the reader five. */
export function sampleGroups() {
  const groups = rows().map(([code, kind, c_n, more], index) =>
    keptGroup(code, kind, { c_n, createdAt: inDays(-9 - index * 23), ...more }),
  );
  for (const group of groups) {
    if (group.c_published_flag) group.buyers[PAID] = purchaseOf(group, group.c_plan_array![0]!);
  }

  function readerBought(code: string, days?: number, more?: AutomationSubscription) {
    const group = groups.find(({ c_url_identifier }) => c_url_identifier === code)!;
    const purchase = purchaseOf(group, group.c_plan_array![0]!, days);
    Object.assign(purchase.subscription, more);
    group.buyers['member-reader'] = purchase;
  }
  readerBought('results', 18, { olvopay_multiple_joining_details: [invite('banks-m4Xe'), invite('small-caps-Zp81')] });
  readerBought('screener');
  readerBought('tax-desk', 90, { olvopay_joining_flag: false });
  readerBought('first-home', 140);
  readerBought('gold', -12);
  return groups;
}

const GONE = 'This group is no longer there.';

export const groupById = ({ automationGroups }: State, id: string) =>
  automationGroups.find(({ _id }) => _id === id) ?? refuse(404, GONE);

export const groupByCode = ({ automationGroups }: State, code: string) =>
  automationGroups.find(({ c_url_identifier }) => c_url_identifier === code) ?? refuse(404, GONE);

export const isRunning = ({ subscription: { end_at } }: GroupPurchase) => !end_at || Date.parse(end_at) > Date.now();

export const boughtPlans = ({ plan, subscription }: GroupPurchase) => [{ ...plan, expires_at: subscription.end_at }];

/** The response of both read endpoints. A member whose subscription has expired is a visitor again. */
export function groupReply(state: State, { buyers, createdAt, ...group }: KeptGroup, viewer: Member) {
  const purchase = buyers[viewer.id];
  const running = purchase && isRunning(purchase) ? purchase : undefined;
  const channelData: AutomationGroupRecord = {
    ...group,
    ...linksOf(state, 'g', group, viewer),
    offer_obj: listedOffers(state, group._id, isCreator(state, viewer)),
    ship_ids: shipIdsOf(state, group._id),
    isOwner: isCreator(state, viewer),
    isPurchased: !!running,
    ...(running && { c_plan_array: boughtPlans(running), c_plan_array_original: group.c_plan_array }),
  };
  return { channelData, subscriptionData: running?.subscription };
}
