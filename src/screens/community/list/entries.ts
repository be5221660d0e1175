import type { LandingCommunity } from '@/api/community/communities';
import { openOverHome, type Target } from '@/navigation/rootNavigation';
import { session } from '@/state/auth/session';
import { openCommunity } from '@/state/community/communities';
import { openWhenReady } from '@/state/links/openWhenReady';

/** Switches to a community and opens these screens over its home. */
export async function enterCommunity(entry: LandingCommunity, ...targets: Target[]) {
  // A joined entry nests its community; fields on the entry itself win.
  const { community_id: id, name = '', community_pic: pic } = { ...entry.communityDetails, ...entry };
  if (!id) throw new Error('The entry has no community id');
  await openCommunity({ id, name, pic });
  if (session.get()?.commData === id) openWhenReady(() => openOverHome(...targets));
}
