import { useState } from 'react';

import { toggled } from '@/lib/lists';
import { store, useAppSelector } from '@/state/store';

/** The feeds to publish to. Defaults to the active one. */
export function useFeedChoice() {
  const hasSpaces = useAppSelector(({ communityMetadata }) => !!communityMetadata.has_spaces);
  const listed = useAppSelector(({ spaces }) => spaces.spaces) ?? [];
  const active = useAppSelector(({ spaces }) => spaces.activeSpace);
  // Captured on mount: a notification can switch the active feed while the member is typing.
  const [openedIn] = useState(active);
  const { space_id: spaceId, name = 'Current' } = (openedIn?.space_id ? openedIn : active) ?? {};
  const [chosen, setChosen] = useState<string[]>();
  const [selectAll, setSelectAll] = useState(false);

  // The list is empty after an offline start, but the active space is known from the cache.
  const isUnlisted = spaceId && !listed.some(({ space_id }) => space_id === spaceId);
  const spaces = isUnlisted ? [{ space_id: spaceId, name }, ...listed] : listed;
  const feeds = spaces.map(({ space_id, name }) => ({
    space_id,
    name,
    selected: chosen ? chosen.includes(space_id) : space_id === spaceId,
  }));
  const ticked = feeds.filter(({ selected }) => selected);
  const ids = ticked.map(({ space_id }) => space_id);
  const where = ticked.length === 1 ? `${ticked[0]?.name} space` : `${ticked.length} spaces`;

  return {
    hasSpaces,
    spaceId,
    feeds,
    ids,
    /** Why nothing can be published with this selection. */
    problem: hasSpaces && !ids.length ? 'Please select at least one Feed.' : undefined,
    /** Whether the selection includes the feed that is active right now. */
    isOnShow: () => !hasSpaces || ids.includes(store.getState().spaces.activeSpace?.space_id ?? ''),
    addedText: (noun: string) => `${noun} added successfully${hasSpaces ? ` in ${where}` : ''}`,
    text: ticked.length > 1 ? `${ticked.length} Feeds` : ticked[0]?.name || 'Select',
    selectAll,
    clearSelectAll: () => setSelectAll(false),
    selectAllFeeds() {
      setChosen(selectAll ? [] : feeds.map(({ space_id }) => space_id));
      setSelectAll(!selectAll);
    },
    selectFeed: (id: string) => setChosen(toggled(ids, id)),
  };
}

export type FeedChoice = ReturnType<typeof useFeedChoice>;
