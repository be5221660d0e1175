import { bareProfile } from '../account/people';
import { emptyChatState } from '../chat/seed';
import type { State } from '../state';

/** Leaves the creator alone, without a name, in a community that has nothing yet. */
export function emptyCommunity(state: State) {
  const { community, communityProfile } = state;
  const creator = state.members.find(({ id }) => id === community.createdBy)!;
  Object.assign(creator, { firstName: '', lastName: '', picture: '', userName: '', profile: bareProfile() });
  const given: unknown[] = [state.communities, state.interests, state.moderatorRights, state.assistantRights];
  for (const list of Object.values(state)) if (Array.isArray(list) && !given.includes(list)) list.length = 0;
  state.members = [creator];
  state.chat = emptyChatState();
  state.feed = { events: [], banners: [], offerings: [], testimonials: [] };
  Object.assign(communityProfile, { description: '', guidelines: '', media_object: [], social_links: [] });
  Object.assign(state, { blockedAt: {}, purchases: {}, chatRecords: {}, chatSubscriptions: {}, offers: {} });
}
