import { useState } from 'react';

import { toggled } from '@/lib/lists';
import { store, useAppSelector } from '@/state/store';

/** What a form opens with. Undefined while the active feed isn't known: `useFeedChoice` picks it once it is. */
export function openedFeeds() {
  const { community, spaces } = store.getState();
  const id = community.former ? undefined : spaces.activeSpace?.space_id;
  return id ? [id] : undefined;
}

type Field = { value: string[] | undefined; onChange: (ids: string[]) => void };

/**
 * The feeds to publish to, a form's value. Defaults to the active one. A new community has none: the store's belong to
 * the former.
 */
export function useFeedChoice(field?: Field) {
  const isNew = useAppSelector(({ community }) => !!community.former);
  const hasSpaces = useAppSelector(({ communityMetadata }) => !!communityMetadata.has_spaces) && !isNew;
  const listed = useAppSelector(({ spaces }) => (isNew ? undefined : spaces.spaces)) ?? [];
  const active = useAppSelector(({ spaces }) => (isNew ? undefined : spaces.activeSpace));
  // Captured on mount: a notification can switch the active feed while the member is typing.
  const [openedIn] = useState(active);
  const { space_id: spaceId, name = 'Current' } = (openedIn?.space_id ? openedIn : active) ?? {};
  const [value, onChange] = useState<string[]>();
  const { value: chosen, onChange: setChosen } = field ?? { value, onChange };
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
