import { setStringAsync } from 'expo-clipboard';

import type { Shared } from './types';

/** Falls back to copying the link if the browser can't share, and then returns true. */
export async function shareLink({ title, message, url }: Shared, onShared?: () => void) {
  try {
    if (!navigator.share) throw new Error('This browser shares nothing');
    await navigator.share({ title, text: message, ...(!message.endsWith(url) && { url }) });
    onShared?.();
    return false;
  } catch (reason) {
    if ((reason as Error).name === 'AbortError') return false;
    const wasCopied = await setStringAsync(url);
    if (wasCopied) onShared?.();
    return wasCopied;
  }
}
