import { randomUUID } from 'node:crypto';

import type { NewsItemRecord } from '../../src/api/community/news';
import type { CommunityAnswers } from '../answer';
import { pageOf } from '../paging';
import { cover, type Subject } from '../pictures';
import { findById, inSpace, removeById, spacesFor } from './records';

// prettier-ignore
const ARTICLES: [picture: Subject, source: string, title: string, description: string][] = [
  ['bank', 'The Morning Ledger', 'Central bank holds rates for a sixth meeting', 'The committee voted five to one to leave the policy rate where it is, pointing to food prices. Home loan instalments stay as they are for now. Savers may have a few more months to lock in a long deposit before banks start trimming what they pay.'],
  ['funds', 'Fund Watch', 'Monthly SIP inflows reach a new high', 'Small investors put more into mutual funds last month than ever before, and two in five new accounts came from outside the big cities. Index funds grew fastest. The share of plans stopped within a year also rose, which advisers put down to a choppy quarter.'],
  ['taxes', 'Tax Desk', 'What the new slabs mean for a salary of 12 lakh', 'We worked through three payslips under both regimes. Without a home loan the new one wins by a clear margin; with one, it depends on how much interest you still pay.'],
  ['gold', 'The Morning Ledger', 'Gold cools after a nine-week run', 'Prices slipped two per cent as the dollar firmed. Jewellers report that wedding buyers are trading in old pieces rather than paying the full rate for new ones.'],
  ['property', 'City Square', 'Rents outpace prices in Pune and Bengaluru', 'Yields have crossed four per cent in several suburbs for the first time in a decade. Brokers credit the return to offices and a thin supply of finished flats.'],
  ['cards', '', 'Three card issuers cut their lounge benefits', 'From next quarter, free visits depend on what you spent in the quarter before. Check whether your annual fee still pays for itself.'],
  ['insurance', 'Policy Post', 'Health insurers must settle cashless claims in three hours', 'Hospitals may no longer keep patients waiting for approval at discharge. Any cost of a delay falls on the insurer.'],
  ['markets', 'Closing Bell', 'Small caps give back a month of gains in two days', 'The fall was widest among companies that doubled this year without growing their profits. Large banks held steady.'],
  ['retirement', 'Fund Watch', 'Pension scheme allows more equity after fifty', 'Subscribers can now keep up to three quarters of their savings in shares until they retire, if they opt in.'],
  ['world', 'Closing Bell', 'Overseas funds reopen to new money', 'Several fund houses have room again under the industry’s limit, and are taking SIPs but not lump sums.'],
  ['students', 'City Square', 'Education loans get cheaper at public banks', 'Rates fall by half a point for ranked colleges, and no collateral is needed for smaller amounts.'],
  ['founders', 'The Morning Ledger', 'Start-up staff cash in a record year of buybacks', 'Twenty-three companies bought back employee options. Most sellers were surprised by the tax.'],
  ['savings', 'Policy Post', 'Small savings rates stay put this quarter', 'The provident fund rate is unchanged again, while the three-year post office deposit gains a little.'],
  ['crypto', 'Tax Desk', 'Notices go out over unreported coin trades', 'The department is matching exchange records with returns. A revised return now costs less than a penalty later.'],
  ['careers', 'City Square', 'Banks step up hiring of risk analysts', 'Openings are up by a third on last year, and most ask for SQL before they ask for a degree in finance.'],
  ['growth', 'Closing Bell', 'Factory output grows for a tenth month', 'Cement and electronics led the rise, while textiles lagged on weak export orders.'],
];

/** Newest first. */
export const sampleNews = () =>
  ARTICLES.map(([picture, source, title, description]): NewsItemRecord => ({
    _id: `news-${picture}`,
    image_url: cover(picture),
    link_url: `https://example.com/news/${picture}`,
    title,
    description,
    source,
    expiry_time: 7,
    category: 'Finance',
    spaces: spacesFor(picture),
  }));

export const newsAnswers: CommunityAnswers = {
  newsFetch({ space_id, ...page }, { state }) {
    const current = inSpace(state.news, space_id).filter(({ expiry_time }) => expiry_time !== 0);
    return { data: pageOf(current, page) };
  },

  newsCreate({ space_id, ...article }, { state }) {
    state.news.unshift({ ...article, _id: randomUUID() });
    return {};
  },

  newsUpdate({ space_id, ...article }, { state }) {
    Object.assign(findById(state.news, article._id, 'article'), article);
    return {};
  },

  newsItemDelete: ({ _id }, { state }) => removeById(state.news, _id, 'article'),

  /** Takes the banner out of the given spaces only. */
  deleteFeedBannersV2({ feed_banner: [{ id, spaces }] }, { state }) {
    const banner = state.feed.banners.find((candidate) => candidate.id === id);
    if (banner) banner.spaces = banner.spaces.filter((space) => !spaces.includes(space));
    state.feed.banners = state.feed.banners.filter((other) => other !== banner || other.spaces.length);
    return {};
  },
};
