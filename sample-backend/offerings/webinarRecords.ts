// Webinars. The community's creator owns all of them.
import type { WebinarRecord } from '../../src/api/account/webinars';
import { HOUR } from '../../src/lib/units';
import { isFreeForPremium } from '../../src/state/community/rights';
import type { Member } from '../account/members';
import { PAID } from '../chat/people';
import { refuse } from '../chat/store';
import { hasPackage } from '../network/membership';
import { cover } from '../pictures';
import type { State } from '../state';
import { hoursUntilSession } from '../time';
import { listedOffers } from './offers';
import { shipIdsOf } from './packageRecords';
import { affiliateProgramme, isCreator, linksOf } from './sales';

/** The record without the fields that depend on who asks. */
export type KeptWebinar = Omit<WebinarRecord, 'isOwner' | 'isPurchased' | 'c_url_prefix'> & {
  /** Member ids. */
  buyers: string[];
  /** Created in the app, so its numbers count only real buyers. */
  isNew?: boolean;
};

const VIDEO = '/media/video.mp4';

const inHours = (hours: number) => new Date((Math.floor(Date.now() / HOUR) + hours) * HOUR).toISOString();

const access = (flags: Partial<WebinarRecord['state']>) => ({
  free_for_premium_users: false,
  available_for_all_users: false,
  only_for_premium_members: false,
  is_free: false,
  ...flags,
});

/** A webinar on sale. Its id is "webinar-" and its link code. */
export const keptWebinar = (code: string, more: Partial<KeptWebinar>): KeptWebinar => ({
  _id: `webinar-${code}`,
  title: '',
  description: '',
  fees: 0,
  date: inHours(24),
  perks: [],
  faqs: [],
  state: access({ available_for_all_users: true }),
  c_status: 'PublishedAndSelling',
  c_published_flag: true,
  c_url_identifier: code,
  automation_data: { uniqueLink: `https://meet.example/j/${code}` },
  buyers: [],
  ...more,
});

export const sampleWebinars = () => [
  keptWebinar('budget', {
    title: 'The budget and your money',
    description:
      'Ninety minutes on what the new budget changes for a salary, a home loan and a monthly investment plan. We work ' +
      'through three real households line by line, and you leave with a list of what to do before April. Held in Hindi.',
    pic: cover('bank'),
    fees: 299,
    date: inHours(72),
    isEditable: true,
    state: access({ free_for_premium_users: true }),
    introUrl: { type: 'intro_video', url: VIDEO },
    perks: ['A calculator for the old and the new tax regime', 'Thirty minutes for your questions', 'The recording'],
    faqs: [
      { que: 'Do I need to prepare?', ans: 'Keep your latest payslip at hand. That is all.' },
      { que: "What if I can't attend live?", ans: 'The recording appears on this page afterwards.' },
    ],
    affiliateData: affiliateProgramme('webinar-budget', 'webinars', 299, 20),
    buyers: [PAID],
  }),
  keptWebinar('index-funds', {
    title: 'Index funds from scratch',
    description: 'Which index, which fund, and how much each month. In two parts, with your questions at the end.',
    pic: cover('funds'),
    fees: 499,
    date: inHours(-14 * 24),
    c_status: 'Completed',
    perks: ['A checklist for comparing funds', 'The slides'],
    panelist_data: [{ name: 'Meera Joshi' }],
    recording_obj: {
      video_data: [
        { url: VIDEO, imageUrl: cover('talk'), duration: 3900 },
        { url: '/media/video.m3u8', imageUrl: cover('savings'), duration: 1507 },
      ],
    },
    is_redirection_needed_on_package_crud_page: true,
    buyers: [PAID, 'member-reader'],
  }),
  keptWebinar('opening-bell', {
    title: 'Opening bell: the week ahead',
    description: 'The results, data and meetings that could move the market this week.',
    pic: cover('live'),
    fees: 99,
    date: inHours(0),
    no_show_period: true,
    buyers: [PAID, 'member-reader'],
  }),
  keptWebinar('balance-sheets', {
    title: 'Reading a balance sheet in twenty minutes',
    description: 'One company, one balance sheet, and the six lines that matter.',
    pic: cover('reading'),
    fees: 199,
    date: inHours(hoursUntilSession()),
    perks: ['The annotated balance sheet'],
    ignore_from_master_subscription: true,
    buyers: [PAID],
  }),
];

const GONE = 'This webinar is no longer there.';

export const webinarById = ({ webinars }: State, id: string) =>
  webinars.find(({ _id }) => _id === id) ?? refuse(404, GONE);

export const webinarByCode = ({ webinars }: State, code: string) =>
  webinars.find(({ c_url_identifier }) => c_url_identifier === code) ?? refuse(404, GONE);

/** Whether the member's package includes the webinar. */
export const isIncluded = (state: State, webinar: KeptWebinar, { id }: Member) =>
  isFreeForPremium(webinar) && hasPackage(state, id);

/** The response of both read endpoints. Visitors get neither the joining link nor the recordings. */
export function webinarReply(state: State, kept: KeptWebinar, viewer: Member) {
  const { buyers, automation_data, recording_obj, ...webinar } = kept;
  const creator = state.members.find((member) => isCreator(state, member));
  const isOwner = isCreator(state, viewer);
  const isPurchased = buyers.includes(viewer.id);
  const webinarData: WebinarRecord = {
    ...webinar,
    ...linksOf(state, 'webinar', webinar, viewer),
    ...((isOwner || isPurchased) && { automation_data }),
    ...((isOwner || isPurchased || isIncluded(state, kept, viewer)) && { recording_obj }),
    offer_obj: listedOffers(state, webinar._id, isOwner),
    ship_ids: shipIdsOf(state, webinar._id),
    isOwner,
    isPurchased,
  };
  return { webinarData, creatorProfile: { f_n: creator?.firstName, l_n: creator?.lastName, p_pic: creator?.picture } };
}
