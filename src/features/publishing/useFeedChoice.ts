import { useState } from 'react';

import { toggled } from '@/lib/lists';
import { store, useAppSelector } from '@/state/store';

export const NO_FEED = 'There is no feed yet.';

/** The feeds that a form can publish to. By default it is the one that the form was opened in. */
export function useFeeds() {
  const hasSpaces = useAppSelector(({ communityMetadata }) => !!communityMetadata.has_spaces);
  const listed = useAppSelector(({ spaces }) => spaces.spaces) ?? [];
  const active = useAppSelector(({ spaces }) => spaces.activeSpace);
  // Captured on mount: a notification can switch the active feed while the member is typing.
  const [openedIn] = useState(active);
  const { space_id: spaceId, name = 'Current' } = (openedIn?.space_id ? openedIn : active) ?? {};

  // The list is empty after an offline start, but the active space is known from the cache.
  const isUnlisted = spaceId && !listed.some(({ space_id }) => space_id === spaceId);
  const all = isUnlisted ? [{ space_id: spaceId, name }, ...listed] : listed;
  const usual = spaceId ? [spaceId] : undefined;
  const chosenOf = (ids = usual) => all.filter(({ space_id }) => ids?.includes(space_id));
  const idsOf = (ids?: string[]) => chosenOf(ids).map(({ space_id }) => space_id);

  return {
    hasSpaces,
    spaceId,
    all,
    usual,
    chosenOf,
    idsOf,
    /** The fields of a request that names both the feed it comes from and those it is for. */
    targetOf(ids: string[]) {
      const chosen = idsOf(ids);
      return { space_id: spaceId, spaces: chosen.length || !spaceId ? chosen : [spaceId] };
    },
    /** Why nothing can be published with this choice. */
    problemOf(ids?: string[]) {
      if (!hasSpaces || idsOf(ids).length) return undefined;
      return all.length ? 'Please select at least one Feed.' : NO_FEED;
    },
    /** Whether the choice includes the feed that is active right now. */
    isOnShow: (ids?: string[]) =>
      !hasSpaces || idsOf(ids).includes(store.getState().spaces.activeSpace?.space_id ?? ''),
    addedText(noun: string, ids?: string[]) {
      const chosen = chosenOf(ids);
      const where = chosen.length === 1 ? `${chosen[0]?.name} space` : `${chosen.length} spaces`;
      return `${noun} added successfully${hasSpaces ? ` in ${where}` : ''}`;
    },
  };
}

type Field = { value: string[] | undefined; onChange: (ids: string[]) => void };

/** The picker of the feeds to publish to. It keeps the choice itself, unless a form has it among its values. */
export function useFeedChoice(field?: Field) {
  const feeds = useFeeds();
  const [kept, setKept] = useState<string[]>();
  const { value, onChange } = field ?? { value: kept, onChange: setKept };
  const [selectAll, setSelectAll] = useState(false);
  const chosen = feeds.chosenOf(value);
  const ids = feeds.idsOf(value);

  return {
    hasSpaces: feeds.hasSpaces,
    spaceId: feeds.spaceId,
    feeds: feeds.all.map(({ space_id, name }) => ({ space_id, name, selected: ids.includes(space_id) })),
    ids,
    problem: feeds.problemOf(value),
    isOnShow: () => feeds.isOnShow(value),
    addedText: (noun: string) => feeds.addedText(noun, value),
    text: chosen.length > 1 ? `${chosen.length} Feeds` : chosen[0]?.name || 'Select',
    selectAll,
    clearSelectAll: () => setSelectAll(false),
    selectAllFeeds() {
      onChange(selectAll ? [] : feeds.all.map(({ space_id }) => space_id));
      setSelectAll(!selectAll);
    },
    selectFeed: (id: string) => onChange(toggled(ids, id)),
  };
}

export type FeedChoice = ReturnType<typeof useFeedChoice>;
