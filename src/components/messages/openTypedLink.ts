import { typedLink } from '@/lib/format/links';
import { openAddress } from '@/state/links/salesPage';
import { showSnackbar } from '@/state/snackbar';

/** Opens a URL that a user typed, which may be a bare domain. Shows `failure` if it can't be opened. */
export async function openTypedLink(text: string | undefined, failure = 'Something wrong with the URL of the item') {
  const url = typedLink(text ?? '');
  if (!url || !(await openAddress(url))) showSnackbar(failure);
}
