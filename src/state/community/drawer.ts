import type { RootState } from '../store';

type DrawerState = Pick<RootState, 'communityMetadata' | 'spaces'>;

/** What the home's drawer shows. Undefined if it never opens. A community's own menu takes precedence over its feeds. */
export function drawerOf({ communityMetadata: { sidePanel, has_spaces, bottom_tabs }, spaces }: DrawerState) {
  if (!bottom_tabs?.some(({ value }) => value === 'feed')) return undefined;
  if (sidePanel?.length) return 'menu';
  return spaces.showSpacesToUser && has_spaces ? 'spaces' : undefined;
}

export function drawerHasBookmarks(state: DrawerState) {
  const { sidePanel, permissions } = state.communityMetadata;
  const drawer = drawerOf(state);
  if (drawer === 'menu') return !!sidePanel?.some(({ redirect }) => redirect === 'BookmarkLists');
  return drawer === 'spaces' && !permissions?.hide_feed;
}
