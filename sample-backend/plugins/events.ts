import { randomUUID } from 'node:crypto';

import type { Call, CommunityAnswers } from '../answer';
import { type Page, tokenlessPage } from '../pages';
import { pageOf } from '../paging';
import type { State } from '../state';
import { type KeptEvent, pastEvents, upcomingEvents } from './eventRecords';
import { findById, removeById } from './records';

/** An event as the caller sees it. */
function eventView({ registered, ...event }: KeptEvent, { member }: Call) {
  const { id } = member();
  const purchased_data = registered.includes(id) ? [{ _id: `${event._id}-${id}` }] : [];
  return { ...event, start_time: Date.parse(event.date), purchased_data };
}

function single(event: KeptEvent, call: Call) {
  const { purchased_data, ...data } = eventView(event, call);
  return { data, purchased_data };
}

const findByCode = ({ events }: State, code: string) =>
  findById(events, events.find(({ c_url_identifier }) => c_url_identifier === code)?._id ?? '', 'event');

export const eventAnswers: CommunityAnswers = {
  fetchEvents(page, call) {
    const all = [...upcomingEvents(call.state), ...pastEvents(call.state)];
    return { data: pageOf(all, page).map((event) => eventView(event, call)), total: all.length };
  },

  fetchSingleEvent: ({ eventid }, call) => single(findById(call.state.events, eventid, 'event'), call),

  fetchSingleEventByRefCode: ({ eventid }, call) => single(findByCode(call.state, eventid), call),

  addEvent(draft, { state }) {
    const code = randomUUID().slice(0, 8);
    state.events.push({ ...draft, _id: `event-${code}`, c_url_identifier: code, registered: [] });
    return {};
  },

  eventEdit(draft, { state }) {
    Object.assign(findById(state.events, draft._id, 'event'), draft);
    return {};
  },

  deleteEvent: ({ _id }, { state }) => removeById(state.events, _id, 'event'),
};

export const registrationPage: Page = (visit) => {
  const { title, registered } = findByCode(visit.state, visit.url.pathname.split('/').at(-1)!);
  const thanks = 'You are registered. Close this page and go back to the app.';
  return tokenlessPage(visit, { title, action: 'Register', receivers: registered, thanks });
};
