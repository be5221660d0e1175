import type { CommunityEventRecord, EventAccessState, UpcomingEvent } from '../../src/api/community/events';
import { cast } from '../account/cast';
import { cover, type Subject } from '../pictures';
import type { State } from '../state';

export type KeptEvent = Omit<CommunityEventRecord, 'purchased_data' | 'start_time'> & {
  c_url_identifier: string;
  /** The ids of the members who registered. */
  registered: string[];
};

type Option = 'free_for_premium_users' | 'available_for_all_users' | 'only_for_premium_members';

const access = (option: Option, forum_link = ''): EventAccessState => ({
  free_for_premium_users: option === 'free_for_premium_users',
  available_for_all_users: option === 'available_for_all_users',
  only_for_premium_members: option === 'only_for_premium_members',
  is_free: option === 'only_for_premium_members',
  is_request_basis: !!forum_link,
  forum_link,
});

const FORM = 'https://example.com/request-a-seat';

// prettier-ignore
const MEETINGS: [slug: string, title: string, picture: Subject, inDays: number, hour: number, hours: number, price: number, place: string, description: string][] = [
  ['pune', 'Members meet in Pune', 'meetup', 3, 17, 3, 499, 'The Courtyard, Koregaon Park, Pune', 'An evening with the people behind the posts. Ishaan opens with twenty minutes on the quarter, then we split into tables by topic.\n\nTea and snacks are included. Bring one question that you never dared to ask in the feed.'],
  ['mumbai', 'Money and chai, Mumbai', 'coffee', 5, 10, 2, 299, 'Café Monsoon, Bandra West, Mumbai', 'No slides and no selling: twelve people, one long table and whatever is on your mind about money.'],
  ['sinhagad', 'Sunrise walk up Sinhagad', 'trail', 8, 5, 4, 0, 'Atkarwadi base village, Pune', 'We climb in the dark and have breakfast at the top. The group is small, so ask for a place and tell us how often you walk.'],
  ['tax-clinic', 'Tax clinic with Meera', 'taxes', 11, 11, 5, 0, 'Joshi & Co., Deccan, Pune', 'Fifteen minutes each with a chartered accountant. Bring your Form 16 and last year’s return. For premium members only.'],
  ['book-swap', 'Book swap in Bengaluru', 'reading', 14, 16, 2, 149, 'Paper Lantern Books, Indiranagar', 'Bring the money book that changed your mind, say why in a minute, and go home with another.'],
  ['first-salary', 'First salary workshop', 'students', 18, 10, 6, 799, 'Hill Road College, Hall 2, Pune', 'From payslip to first SIP in one day. You leave with a budget, an emergency fund target and a calendar of reminders.'],
  ['home-buyers', 'Home buyers’ evening', 'property', 21, 18, 3, 999, 'Riverside Club, Baner, Pune', 'A lawyer and a loan officer go through a real sale agreement, line by line.'],
  ['founders', 'Founders’ breakfast', 'founders', 25, 8, 2, 0, 'The Terrace, Lower Parel, Mumbai', 'Ten founders compare notes on paying themselves, ESOPs and runway. Premium members can ask for a seat.'],
  ['career-fair', 'Finance career fair', 'careers', 30, 9, 6, 199, 'Convention Centre, Hyderabad', 'Eighteen firms, mock interviews and a desk where analysts mark up your CV.'],
  ['gold', 'Gold: jewellery or fund?', 'gold', 35, 17, 2, 349, 'Heritage Hall, T. Nagar, Chennai', 'A jeweller and a fund manager debate making charges, purity and tax. The audience votes.'],
  ['insurance', 'Bring your policy day', 'insurance', 41, 10, 5, 599, 'Community Hall, Navrangpura, Ahmedabad', 'We read the small print with you and work out what the policy really returns.'],
  ['retire', 'Retiring at fifty, Kochi', 'retirement', 48, 9, 6, 2499, 'Backwater House, Fort Kochi', 'Three members who stopped working early open their spreadsheets. Lunch is included.'],
  ['abroad', 'Investing abroad, Delhi', 'world', 55, 15, 3, 1299, 'Garden Rooms, Lodhi Road, Delhi', 'Limits, fees and tax forms for your first foreign fund, explained with a real account.'],
  ['cards', 'Credit cards, explained', 'cards', 62, 18, 1, 99, 'Workbench, Salt Lake, Kolkata', 'Which card pays for itself, and what the minimum due really costs.'],
  ['budget-night', 'Budget night watch party', 'live', -12, 18, 3, 399, 'The Courtyard, Koregaon Park, Pune', 'We watched the speech together and did the sums on the new slabs before dessert.'],
  ['exchange', 'A morning at the exchange', 'markets', -40, 9, 4, 899, 'Fort, Mumbai', 'A guided visit for the opening bell, with a retired floor trader.'],
];

const SPECIAL: Record<string, Partial<KeptEvent>> = {
  mumbai: { registered: [cast.kabir, cast.asha] },
  sinhagad: { state: access('available_for_all_users', FORM) },
  'tax-clinic': { state: access('only_for_premium_members'), registered: [cast.leela] },
  founders: { state: access('only_for_premium_members', FORM) },
  'career-fair': { state: access('available_for_all_users') },
  'budget-night': { registered: [cast.kabir, cast.leela, cast.rohan] },
};

export const sampleEvents = () =>
  MEETINGS.map(([slug, title, picture, inDays, hour, hours, price, location, description]): KeptEvent => {
    const start = new Date();
    start.setDate(start.getDate() + inDays);
    start.setHours(hour, 0, 0, 0);
    const day = start.toLocaleDateString('en-US', { month: 'short', day: 'numeric' });
    return {
      _id: `event-${slug}`,
      c_url_identifier: slug,
      title,
      description,
      location,
      location_url: `https://example.com/map/${slug}`,
      date: start.toISOString(),
      time: `${day}, ${String(hour % 12 || 12).padStart(2, '0')}:00 ${hour < 12 ? 'am' : 'pm'}`,
      price: price || '',
      contact: '5550000002',
      cover_image: cover(picture),
      event_duration: hours === 1 ? '1 hour' : `${hours} hours`,
      duration_in_mins: hours * 60,
      state: access('free_for_premium_users'),
      registered: [],
      ...structuredClone(SPECIAL[slug]),
    };
  });

/** An event as the lists that mix events with webinars carry it. */
export function listedEvent(event: KeptEvent) {
  const { _id, title, cover_image, date, duration_in_mins = 60, c_url_identifier } = event;
  const start_time = Date.parse(date);
  const listed = {
    id: _id,
    title,
    start_time,
    end_time: start_time + duration_in_mins * 60_000,
    offline_event: true,
    url_prefix: 'community.example/events/',
    slug: c_url_identifier,
  } satisfies UpcomingEvent;
  return { ...listed, _id, preview_pic: cover_image };
}

const isOver = (event: KeptEvent) => listedEvent(event).end_time < Date.now();

/** Soonest first. */
export const upcomingEvents = ({ events }: State) =>
  events.filter((event) => !isOver(event)).sort((a, b) => a.date.localeCompare(b.date));

/** Latest first. */
export const pastEvents = ({ events }: State) => events.filter(isOver).sort((a, b) => b.date.localeCompare(a.date));
