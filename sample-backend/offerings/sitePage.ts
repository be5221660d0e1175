import { escapeHtml, htmlPage, type Page, tokenlessPage } from '../pages';
import type { State } from '../state';
import { findProduct } from './freeProducts';
import { groupByCode } from './groupRecords';
import { lockedByCode } from './lockedRecords';

type Description = { title?: string; text?: string };

const descriptions: Partial<Record<string, (state: State, code: string) => Description | undefined>> = {
  g: (state, code) => {
    const { c_n, c_des } = groupByCode(state, code);
    return { title: c_n, text: c_des };
  },
  lm: (state, code) => ({ title: 'A locked message', text: lockedByCode(state, code).visible_message_text }),
  service: ({ services }, code) => {
    const service = services.find((candidate) => candidate.code === code);
    return service && { title: service.name, text: service.description };
  },
};

/** Members get a free product through its link alone. */
export const freeProductPage: Page = (visit) => {
  const product = findProduct(visit.state, 'ref_code', visit.url.pathname.split('/').at(-1)!);
  return tokenlessPage(visit, {
    title: product.teaser_text,
    action: 'Give it to',
    receivers: product.redeemedBy,
    thanks: 'To open it, search for it among your purchases in the app’s store.',
  });
};

/** The community's website. Links to offerings that the app doesn't open in a screen lead here. */
export const sitePage: Page = ({ state, url }) => {
  const [type = '', code = ''] = url.pathname.split('/').slice(2);
  const found = Object.hasOwn(descriptions, type) && descriptions[type]!(state, code);
  if (!found) return htmlPage('Nothing here', '<p>The sample website has no such page.</p>', { status: 404 });
  const { title = '', text = '' } = found;
  return htmlPage(title, `<p>${escapeHtml(text)}</p><p>You can find it in the app’s store.</p>`);
};
