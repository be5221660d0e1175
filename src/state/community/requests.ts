import { createContext, use } from 'react';
import { shallowEqual } from 'react-redux';

import { errorMessage, forSpaces, type SpacesCall } from '@/api';
import type { ActivityRef } from '@/api/community/posts';
import type { InSpace } from '@/api/row';
import { tokenStorage } from '@/platform/tokenStorage';
import { session } from '@/state/auth/session';
import { showSnackbar, showSuccess } from '@/state/snackbar';
import { type RootState, store, useAppSelector } from '@/state/store';

export const WENT_WRONG = 'Something went wrong';

/** The feed space of the posts in this subtree, when it may differ from the active one. */
export const PostSpace = createContext<string | undefined>(undefined);

/** The community and space ids to send with a request about a post. */
export const spaceScopeOf = ({ community, spaces }: RootState, spaceId?: string): InSpace => ({
  community_id: community.community_id ?? '',
  space_id: spaceId ?? spaces.activeSpace?.space_id,
});

export function useSpaceScope() {
  const spaceId = use(PostSpace);
  return useAppSelector((state) => spaceScopeOf(state, spaceId), shallowEqual);
}

export const refOf = ({ activity_id, foreign_id }: ActivityRef): ActivityRef => ({ activity_id, foreign_id });

/** Returns the endpoint variant for communities with or without spaces. Falls back to the stored space id. */
export function spaceApi<K extends SpacesCall>(name: K) {
  const call = forSpaces(!!store.getState().communityMetadata.has_spaces, name);
  const inSpace = async (body: Partial<InSpace>) =>
    (call as (body: object) => unknown)({
      ...body,
      space_id: body.space_id ?? ((await tokenStorage.fetchToken('activeSpaceId')) || undefined),
    });
  return inSpace as typeof call;
}

type Outcome<Reply> = {
  /** Called on success. A returned string is shown as a message. */
  done?: (reply: Reply) => string | void;
  /** Rolls back the optimistic update. */
  undo?: () => unknown;
  /** Fallback error message. */
  otherwise?: string;
  /** Shows the error some other way, for when the snackbar would be hidden. */
  showError?: (text: string) => void;
};

/**
 * For a change that shows at once and is undone on failure, and for actions on rows, which may run side by side. A form
 * or button that waits for its response uses `useRequest`. Ignores responses that arrive after sign-out.
 */
export async function settle<Reply>(request: Promise<Reply>, outcome: Outcome<Reply>) {
  const { done, undo, otherwise = WENT_WRONG, showError = showSnackbar } = outcome;
  const startSession = session.get();
  try {
    const reply = await request;
    const text = session.get() === startSession && done?.(reply);
    if (text) showSuccess(text);
  } catch (reason) {
    if (session.get() !== startSession) return;
    undo?.();
    showError(errorMessage(reason, otherwise));
  }
}
