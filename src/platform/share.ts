import { Share } from 'react-native';

import { isIoS } from './os';
import type { Shared } from './types';

/** Opens the share sheet. Returns true if the link was copied instead, which happens only in browsers. */
export async function shareLink({ title, message, url }: Shared) {
  // Android ignores `url`, so append it to the message.
  const withUrl = isIoS ? { title, message, url } : { title, message: `${message}\n${url}` };
  await Share.share(message.endsWith(url) ? { title, message } : withUrl, { dialogTitle: title }).catch(() => {});
  return false;
}
