import { randomUUID } from 'node:crypto';

import type { ExternalOfferingRecord } from '../../src/api/community/externalOfferings';
import type { CommunityAnswers } from '../answer';
import { brand } from '../brand';
import { escapeHtml, htmlPage, type Page } from '../pages';
import { pageOf } from '../paging';
import { cover, type Subject } from '../pictures';
import { findById, removeById } from './records';

const offering = (slug: string, title: string, picture: Subject, description?: string): ExternalOfferingRecord => ({
  _id: `external-${slug}`,
  creator_id: brand.created_by,
  image_url: cover(picture),
  // The composer accepts only links with a dot, which `localhost` lacks.
  link: `/pages/shop/${slug}.html`,
  title,
  subtitle: '',
  description,
});

/** Newest first. Those with a description are exclusive content, the others external products. */
export const sampleExternalOfferings = () => [
  offering('book', 'The Patient Investor, paperback', 'reading'),
  offering('planner', 'Monthly money planner', 'savings'),
  offering('screener', 'One year of the stock screener', 'markets'),
  offering('letter', 'Ishaan’s annual letter', 'growth', 'What I bought, what I sold and what I got wrong this year.'),
  offering('checklist', 'Home buyer’s checklist', 'property', 'Forty things to check before you pay the token amount.'),
];

/** The outside shop that the sample offerings link to. */
export const shopPage: Page = ({ state, url }) => {
  const { title, description, image_url } = findById(
    state.externalOfferings,
    `external-${url.pathname.split('/').at(-1)!.replace('.html', '')}`,
    'product',
  );
  const text = description || 'Printed and sent by our partner shop. Delivery takes three to five days.';
  return htmlPage(
    title,
    `<img src="${image_url}" alt="" style="width: 100%; border-radius: 8px"><p>${escapeHtml(text)}</p>`,
  );
};

/** Exclusive content is created and updated through the same paths. */
export const externalOfferingAnswers: CommunityAnswers = {
  externalProductsFetch: (page, { state }) => ({ data: pageOf(state.externalOfferings, page) }),

  externalProductsCreate(draft, { state }) {
    state.externalOfferings.unshift({ ...draft, _id: randomUUID() });
    return {};
  },

  externalProductsEdit(draft, { state }) {
    Object.assign(findById(state.externalOfferings, draft._id, 'product'), draft);
    return {};
  },

  externalProductsDelete: ({ _id }, { state }) => removeById(state.externalOfferings, _id, 'product'),
};
