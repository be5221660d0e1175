import { randomBytes } from 'node:crypto';

import type { FreeProductRecord, FreeProductRequest } from '../../src/api/freeProducts';
import type { Page } from '../../src/api/row';
import { cast } from '../account/cast';
import type { AccountAnswers } from '../answer';
import { refuse } from '../chat/store';
import { cover, type Subject } from '../pictures';
import type { State } from '../state';
import { inDays } from '../time';
import { clips, files, handouts, videos } from './lockedRecords';

export type KeptFreeProduct = Omit<FreeProductRecord, 'url_prefix' | 'creator_details'> & {
  creatorId: string;
  /** Member ids. */
  redeemedBy: string[];
};

const GIVEAWAYS: [code: string, cover: Subject, teaser: string, text: string][] = [
  [
    'starter-kit',
    'growth',
    'The starter kit: your first 90 days',
    'One step a week. Watch the video first, then print the plan.',
  ],
  [
    'budget-sheet',
    'savings',
    'A monthly budget on one page',
    'Fill in the fixed costs first; what is left is yours to split.',
  ],
  [
    'fund-questions',
    'funds',
    'Seven questions to ask about a fund',
    'Cost comes first: it is the only number known in advance.',
  ],
  ['tax-calendar', 'taxes', 'Every tax date of the year', 'Advance tax falls due four times. Set the reminders today.'],
  [
    'term-cover',
    'insurance',
    'How much term cover is enough?',
    'Add up the loans and fifteen years of household costs.',
  ],
  [
    'rent-or-buy',
    'property',
    'Rent or buy: the worksheet',
    'Compare the rent with interest and upkeep, not with the EMI.',
  ],
  ['gold-ways', 'gold', 'Four ways to own gold, compared', 'Jewellery loses its making charge on the day you buy it.'],
  ['card-fees', 'cards', 'Credit card fees, decoded', 'Paying the minimum ends the interest-free period.'],
  ['retire-number', 'retirement', 'Find your retirement number', 'Start from what you spend, not from what you earn.'],
  [
    'reading-list',
    'reading',
    'Ten books that shaped my investing',
    'Read them in this order: behaviour first, valuation last.',
  ],
  [
    'chart-basics',
    'markets',
    'Reading a price chart in ten minutes',
    'Zoom out to five years before you look at today.',
  ],
  [
    'deposit-ladder',
    'bank',
    'Build a ladder of fixed deposits',
    'Five deposits a year apart keep some cash always near.',
  ],
  [
    'first-salary',
    'careers',
    'What to do with your first salary',
    'Automate one transfer before you get used to the money.',
  ],
  [
    'student-loan',
    'students',
    'Paying off a student loan early',
    'Prepay in the first years, when interest weighs most.',
  ],
  ['crypto-risks', 'crypto', 'Crypto: the risks in plain words', 'Put in only what you could watch go to zero.'],
  ['abroad', 'world', 'Investing abroad from India', 'Currency and tax matter more than the choice of fund.'],
  ['esop-guide', 'founders', 'Stock options: a guide for employees', 'Ask for the exercise window before you sign.'],
  [
    'small-spends',
    'coffee',
    'The 30-day spending diary',
    'Write it down and change nothing. Patterns show by week three.',
  ],
  [
    'money-talk',
    'talk',
    'Talking about money with your partner',
    'Agree on three goals before you discuss a single expense.',
  ],
  ['trip-fund', 'trail', 'Save for a big trip in a year', 'Divide the cost by ten and keep two months in reserve.'],
  ['meetup-slides', 'meetup', 'Slides from the Pune meetup', 'With the answers that we had no time for on the day.'],
  [
    'live-answers',
    'live',
    'Twenty answers from the live sessions',
    'Sorted by topic, each with the session it came from.',
  ],
  [
    'nominees',
    'membership',
    'The nominee checklist',
    'Go through every account once, and tell your family where the list is.',
  ],
  ['emergency-fund', 'savings', 'Where to keep an emergency fund', 'One month in the bank, the rest in a liquid fund.'],
  ['annual-report', 'reading', 'An annual report in one evening', 'Read the cash flow statement before the letter.'],
];

export const sampleFreeProducts = () =>
  GIVEAWAYS.map(([code, subject, teaser_text, locked_text], index): KeptFreeProduct => ({
    id: `free-${code}`,
    ref_code: code,
    creatorId: cast.ishaan,
    created_at: inDays(-3 - index * 6.3),
    teaser_text,
    teaser_image: cover(subject),
    locked_text,
    locked_image: index ? [] : handouts('start'),
    locked_video: index % 4 ? [] : videos('talk'),
    locked_audio: clips(index % 5 ? 0 : 1),
    locked_file: files(`${code}.pdf`),
    redeemedBy: index < 3 ? [cast.kabir, cast.leela] : [cast.kabir],
  }));

export function freeProductReply(state: State, product: KeptFreeProduct): FreeProductRecord {
  const { creatorId: id, redeemedBy: _, ...record } = product;
  const creator = state.members.find((member) => member.id === id);
  return {
    ...record,
    url_prefix: 'community.example/lg/',
    creator_details: { id, name: `${creator?.firstName} ${creator?.lastName}`, p_pic: creator?.picture },
  };
}

export const findProduct = (state: State, key: 'id' | 'ref_code', value: string) =>
  state.freeProducts.find((product) => product[key] === value) ?? refuse(404, 'There is no such product.');

const pageOf = (state: State, { limit, offset }: Page, isListed: (product: KeptFreeProduct) => boolean) =>
  state.freeProducts
    .filter(isListed)
    .slice(offset, offset + limit)
    .map((product) => freeProductReply(state, product));

const fieldsOf = (body: FreeProductRequest) => ({
  ...body,
  teaser_image: body.teaser_image ?? undefined,
  locked_text: body.locked_text ?? undefined,
});

export const freeProductAnswers: AccountAnswers = {
  getFreeProductByRefCode({ ref_code }, { state, member }) {
    const product = findProduct(state, 'ref_code', ref_code);
    const { id } = member();
    return {
      product: freeProductReply(state, product),
      is_owner: product.creatorId === id,
      is_redeemed: product.redeemedBy.includes(id),
    };
  },

  addFreeProduct(body, { state, member }) {
    const ref_code = randomBytes(4).toString('hex');
    const own = { id: `free-${ref_code}`, ref_code, creatorId: member().id, created_at: inDays(0), redeemedBy: [] };
    const product = { ...fieldsOf(body), ...own };
    state.freeProducts.unshift(product);
    return { product: freeProductReply(state, product) };
  },

  editFreeProduct({ product_id, ...body }, { state, member }) {
    const product = findProduct(state, 'id', product_id);
    if (product.creatorId !== member().id) refuse(403, 'Only its creator may do this.');
    Object.assign(product, fieldsOf(body));
    return {};
  },

  getCreatedFreeProducts: (page, { state, member }) =>
    pageOf(state, page, ({ creatorId }) => creatorId === member().id),
  getRedeemedFreeProducts: (page, { state, member }) =>
    pageOf(state, page, ({ redeemedBy }) => redeemedBy.includes(member().id)),
};
