/*
 * Lists, adds, approves and removes testimonials held in the state's feed. An empty approval time
 * marks a submission as waiting; approving fills it in, which moves the entry from one list to the
 * other. Approval and removal share a helper that checks the role first, then the id.
 */
import { randomUUID } from 'node:crypto';

import type { Member } from '../account/members';
import { type Call, type CommunityAnswers, Refusal } from '../answer';
import { SILENT } from '../chat/people';

export const mayWriteTestimonials = ({ id }: Member) => id !== SILENT;

function moderated(id: string, { state, member }: Call) {
  if (member().role === 'USER') throw new Refusal(403, { message: 'You may not moderate testimonials.' });
  const testimonial = state.feed.testimonials.find((known) => known.id === id);
  if (!testimonial) throw new Refusal(404, { message: 'This testimonial no longer exists.' });
  return testimonial;
}

export const testimonialAnswers: CommunityAnswers = {
  fetchTestimonials({ space_id, limit, offset, show_submissions }, { state }) {
    // Without a space_id the testimonials of all feeds are kept.
    const all = state.feed.testimonials.filter(({ spaces }) => !space_id || spaces.includes(space_id));
    const live = all.filter(({ approval_datetime }) => approval_datetime);
    const waiting = all.filter(({ approval_datetime }) => !approval_datetime);
    // Flag and numbers may arrive as text, hence the conversions. Offset 20 and limit 10 give
    // entries 20 to 29, while both counts cover everything before paging.
    const results = (String(show_submissions) === 'true' ? waiting : live)
      .slice(Number(offset))
      .slice(0, Number(limit));
    return { data: { data: { results, live_count: live.length, submissions_count: waiting.length } } };
  },

  createTestimonial({ space_id, user, ...content }, { state }) {
    const id = randomUUID();
    state.feed.testimonials.unshift({
      ...content,
      id,
      foreign_id: `testimonial:${id}`,
      community_id: state.community.id,
      space_id: space_id ?? '',
      spaces: space_id ? [space_id] : [],
      user_obj: user,
      created_at: new Date().toISOString(),
      approval_datetime: '',
    });
    return { message: 'success' };
  },

  approveTestimonials({ testimonial_id, spaces }, call) {
    Object.assign(moderated(testimonial_id, call), { spaces, approval_datetime: new Date().toISOString() });
    return {};
  },

  removeTestimonials({ testimonial_id }, call) {
    const { testimonials } = call.state.feed;
    // The helper returns the very object in the list, so indexOf finds it; if it throws, nothing
    // is removed.
    testimonials.splice(testimonials.indexOf(moderated(testimonial_id, call)), 1);
    return {};
  },
};
