import { Share } from 'react-native';

import { isIoS } from './os';
import type { Shared } from './types';

/**
 * Opens the share sheet. Returns true if the link was copied instead, which happens only in browsers. `onShared` is
 * called unless the share fails or is cancelled; Android doesn't report a cancel.
 */
export async function shareLink({ title, message, url }: Shared, onShared?: () => void) {
  // Android ignores `url`, so append it to the message.
  const withUrl = isIoS ? { title, message, url } : { title, message: `${message}\n${url}` };
  const content = message.endsWith(url) ? { title, message } : withUrl;
  const result = await Share.share(content, { dialogTitle: title }).catch(() => undefined);
  if (result?.action === Share.sharedAction) onShared?.();
  return false;
}
