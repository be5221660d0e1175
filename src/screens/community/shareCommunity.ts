import { shareLink } from '@/platform/share';
import { showSnackbar } from '@/state/snackbar';

export const NO_LINK = 'There is no link to this community yet.';
export const COPIED = 'Link copied!';

export async function shareCommunity(url: string | undefined, message: string) {
  if (!url) showSnackbar(NO_LINK);
  else if (await shareLink({ title: 'Join my community', message, url })) showSnackbar(COPIED);
}
