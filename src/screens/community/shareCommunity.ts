import { shareLink } from '@/platform/share';
import { LINK_COPIED, showSnackbar } from '@/state/snackbar';

export const NO_LINK = 'There is no link to this community yet.';

export async function shareCommunity(url: string | undefined, message: string) {
  if (!url) showSnackbar(NO_LINK);
  else if (await shareLink({ title: 'Join my community', message, url })) showSnackbar(LINK_COPIED);
}
