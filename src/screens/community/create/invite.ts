import { debounce } from '@/lib/debounce';

import { shareCommunity } from '../shareCommunity';
import { type Draft, linkOf } from './draft';

/** Shares the new community's link. */
export const invite = debounce(
  (community: Pick<Draft, 'community_url_identifier'>) =>
    shareCommunity(linkOf(community), 'Use the link to join my community'),
  500,
);
