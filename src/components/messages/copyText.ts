import { setStringAsync } from 'expo-clipboard';

import { showSnackbar } from '@/state/snackbar';

/** Copies a text to the clipboard, and says whether that worked. */
export async function copyText(text: string, copied = 'Copied!', failed = 'Something went wrong') {
  showSnackbar((await setStringAsync(text).catch(() => false)) ? copied : failed);
}
