import { debounce } from '@/lib/debounce';
import { shareLink } from '@/platform/share';

import { showSnackbar } from '../snackbar';
import { store } from '../store';

async function invite() {
  const { name = '', share_url } = store.getState().community;
  if (!share_url) return showSnackbar('There is no link to this community yet.');
  const wasCopied = await shareLink({
    title: 'Join this community',
    message: `Use the link to join ${name} community`,
    url: share_url,
  });
  if (wasCopied) showSnackbar('Invite link copied');
}

/** Opens the share sheet with the community's link, debounced by one second. */
export const inviteToCommunity = debounce(invite, 1000);
