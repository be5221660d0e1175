import { bareProfile } from '../account/people';
import { emptyChatState } from '../chat/seed';
import type { State } from '../state';

/** Leaves the creator alone, without a name, in a community that has nothing yet. */
export function emptyCommunity(state: State) {
  const { community, communityProfile } = state;
  const creator = state.members.find(({ id }) => id === community.createdBy)!;
  Object.assign(creator, { firstName: '', lastName: '', picture: '', userName: '', profile: bareProfile() });
  const lists = [state.spaces, state.posts, state.notifications, state.blocked, state.events, state.news, state.jobs];
  const sold = [state.packages, state.courses, state.cohorts, state.webinars, state.services, state.automationGroups];
  const others = [state.lockedMessages, state.freeProducts, state.externalOfferings, state.forumPosts, state.shares];
  for (const list of [...lists, ...sold, ...others, state.tips, state.bookings, state.lessonForum, state.collaborators])
    list.length = 0;
  state.members = [creator];
  state.chat = emptyChatState();
  state.feed = { events: [], banners: [], offerings: [], testimonials: [] };
  Object.assign(communityProfile, { description: '', guidelines: '', media_object: [], social_links: [] });
  Object.assign(state, { blockedAt: {}, purchases: {}, chatRecords: {}, chatSubscriptions: {}, offers: {} });
}
