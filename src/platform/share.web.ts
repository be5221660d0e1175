import { setStringAsync } from 'expo-clipboard';

import type { Shared } from './types';

/** Where the browser can't share, the link is copied: true then. */
export async function shareLink({ title, message, url }: Shared) {
  try {
    if (!navigator.share) throw new Error('This browser shares nothing');
    await navigator.share({ title, text: message, url });
    return false;
  } catch (reason) {
    if ((reason as Error).name === 'AbortError') return false;
    return setStringAsync(url);
  }
}
