import { shallowEqual } from 'react-redux';

import type { ActivityUser, PersonName } from '@/api/records';
import { useSignal } from '@/lib/signal';

import { savedNames } from '../auth/memberNames';
import { type RootState, useAppSelector } from '../store';

/** Moderators post under the creator's name; assistant moderators don't. */
function actsAsCreator({ community }: RootState) {
  const role = community.follower_roles?.name ?? '';
  return role.includes('MODERATOR') && !role.includes('ASSISTANT_MODERATOR');
}

/** The name and picture shown on the member's posts and comments. */
export function authorOf(state: RootState): Partial<PersonName> {
  if (actsAsCreator(state)) return state.activeComm.creatorDetails ?? {};
  const { fn, ln, pic } = state.communityMetadata.userDetails ?? {};
  return { first_name: fn, last_name: ln, profile_pic_url: pic };
}

export const useAuthor = () => useAppSelector(authorOf, shallowEqual);

/** The author of a post or comment. The member's own follow a change of name or picture. */
export function useCurrentNames(author: ActivityUser = {}): ActivityUser {
  const { community_id, names } = useSignal(savedNames);
  const isRenamed = useAppSelector(
    ({ community, communityMetadata: { userId } }) =>
      !!names && !!userId && author.user_id === userId && community.community_id === community_id,
  );
  return isRenamed ? { ...author, ...names } : author;
}
