import { debounce } from '@/lib/debounce';
import { store } from '@/state/store';

import { shareCommunity } from '../shareCommunity';
import { linkOf } from './draft';

/** Shares the new community's link. */
export const invite = debounce(
  () => shareCommunity(linkOf(store.getState().community), 'Use the link to join my community'),
  500,
);
