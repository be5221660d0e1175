import type { Activity } from '@/api/records';
import { navigate } from '@/navigation/rootNavigation';
import { setVideo } from '@/state/slices/feed';
import { store } from '@/state/store';

/** Navigates to a post's comments screen and stops the video playing in the list. */
export function openComments(currentItem: Activity, how: { fromBookmark?: boolean; openKeyboard?: boolean } = {}) {
  store.dispatch(setVideo(null));
  navigate('CommentsScreen', { currentItem, ...how });
}
