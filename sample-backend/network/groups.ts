import type { InterestGroup } from '../../src/api/community/network';
import type { OfferingCardItem } from '../../src/api/records';
import type { CommunityAnswers } from '../answer';
import type { KeptChat } from '../chat/store';
import { cover, type Subject } from '../pictures';
import type { State } from '../state';
import { pageOf } from './people';

const groupOf = ({ data: { id, type, name = '', image, interests = [] }, members }: KeptChat): InterestGroup => ({
  _id: `interest-${id}`,
  id,
  type,
  name,
  pic: image,
  member_count: members.size,
  interests,
});

const MEETINGS: [slug: string, title: string, picture: Subject][] = [
  ['pune', 'Members meet in Pune', 'meetup'],
  ['mumbai', 'Money and chai, Mumbai', 'coffee'],
  ['sinhagad', 'Sunrise walk up Sinhagad', 'trail'],
  ['tax-clinic', 'Tax clinic with Meera', 'taxes'],
  ['book-swap', 'Book swap in Bengaluru', 'reading'],
  ['first-salary', 'First salary workshop', 'students'],
  ['home-buyers', 'Home buyers’ evening', 'property'],
  ['founders', 'Founders’ breakfast', 'founders'],
  ['career-fair', 'Finance career fair', 'careers'],
  ['gold', 'Gold: jewellery or fund?', 'gold'],
  ['insurance', 'Bring your policy day', 'insurance'],
  ['retire', 'Retiring at fifty, Kochi', 'retirement'],
  ['abroad', 'Investing abroad, Delhi', 'world'],
  ['cards', 'Credit cards, explained', 'cards'],
];

function upcomingEvents({ webinars }: State): OfferingCardItem[] {
  const online = webinars
    .filter(({ c_status }) => c_status === 'PublishedAndSelling')
    .map(({ _id, title, pic, c_url_identifier }) => ({
      _id,
      id: _id,
      title,
      preview_pic: pic,
      offline_event: false,
      url_prefix: 'community.example/webinar/',
      slug: c_url_identifier,
    }));
  const offline = MEETINGS.map(([slug, title, picture]) => ({
    _id: `event-${slug}`,
    id: `event-${slug}`,
    title,
    preview_pic: cover(picture),
    offline_event: true,
    url_prefix: 'community.example/events/',
    slug,
  }));
  return [...online, ...offline];
}

export const groupAnswers: CommunityAnswers = {
  getNetworkDetails(_query, { state: { chat }, member }) {
    const groups = [...chat.chats.values()].filter(({ data }) => data.interest_based_group);
    const joinedGroups = groups.filter(({ members }) => members.has(member().id)).map(groupOf);
    const unJoinedGroups = groups.filter(({ members }) => !members.has(member().id)).map(groupOf);
    const unJoinedInterests = [...new Set(unJoinedGroups.flatMap(({ interests }) => interests))];
    return { data: { joinedGroups, unJoinedGroups, unJoinedInterests } };
  },

  offerings({ offering_types, status, ...page }, { state }) {
    const events = status === 'upcoming' ? upcomingEvents(state) : [];
    const has_next = events.length > page.offset + page.limit;
    return { data: offering_types === 'events' ? { events: { items: pageOf(events, page), has_next } } : {} };
  },
};
