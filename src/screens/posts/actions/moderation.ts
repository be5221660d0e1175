import type { Activity } from '@/api/records';
import type { InSpace } from '@/api/row';
import type { SheetAction } from '@/components/overlays/ActionSheet';
import { refOf } from '@/state/community/requests';
import { store } from '@/state/store';

// Shared by the post menu and the comment menu.

type Look = Pick<SheetAction, 'icon' | 'ask'>;

export const deleting = (what: 'this post' | 'the comment'): Look => ({
  icon: 'trash-outline',
  ask: { title: `Are you sure you want to delete ${what}?`, button: 'Delete' },
});

export const reporting = (name: string, what: 'post' | 'comment'): Look => ({
  icon: 'flag-outline',
  ask: {
    title: `Report ${name}'s ${what}`,
    text: 'Your report is anonymous. Our team will investigate and take appropriate action if necessary.',
    button: 'Report',
  },
});

export const BLOCK_NOTE =
  'Member will no longer have access to the community feed. This will also remove all the reported content ' +
  '(posts/comments) of the member from the feed.';

export const blocking = (name: string): Look => ({
  icon: 'person-remove-outline',
  ask: {
    title: `Block ${name}`,
    text: BLOCK_NOTE,
    button: 'Block',
  },
});

export const BLOCKED = 'Member blocked successfully';

/** Request fields for reporting a post. A comment report includes them too. */
export const reportOn = (post: Activity, place: InSpace) => ({
  ...place,
  ...refOf(post),
  reported_by_user_id: store.getState().community.userId ?? '',
  reason: 'NA' as const,
  activity_user_id: post.user_id,
});
