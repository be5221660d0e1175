import type { InterestGroup } from '../../src/api/community/network';
import type { OfferingCardItem } from '../../src/api/records';
import type { CommunityAnswers } from '../answer';
import { productsByKind } from '../catalog/products';
import type { KeptChat } from '../chat/store';
import { listedEvent, upcomingEvents } from '../plugins/eventRecords';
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

function eventsAndWebinars(state: State): OfferingCardItem[] {
  const online = state.webinars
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
  return [...online, ...upcomingEvents(state).map(listedEvent)];
}

export const groupAnswers: CommunityAnswers = {
  getNetworkDetails(_query, { state: { chat }, member }) {
    const groups = [...chat.chats.values()].filter(({ data }) => data.interest_based_group);
    const joinedGroups = groups.filter(({ members }) => members.has(member().id)).map(groupOf);
    const unJoinedGroups = groups.filter(({ members }) => !members.has(member().id)).map(groupOf);
    const unJoinedInterests = [...new Set(unJoinedGroups.flatMap(({ interests }) => interests))];
    return { data: { joinedGroups, unJoinedGroups, unJoinedInterests } };
  },

  offerings({ offering_types, status, ...page }, call) {
    const { state } = call;
    if (offering_types !== 'events') return { data: productsByKind([offering_types].flat(), page, call) };
    const events = status === 'upcoming' ? eventsAndWebinars(state) : [];
    const has_next = events.length > page.offset + page.limit;
    return { data: { events: { items: pageOf(events, page), has_next } } };
  },
};
