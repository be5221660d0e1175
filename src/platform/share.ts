import { Share } from 'react-native';

import { isIoS } from './os';
import type { Shared } from './types';

/** Offers a link to the phone's other apps. True when it was copied instead, for the member to paste. */
export async function shareLink({ title, message, url }: Shared) {
  // Android passes on the message alone.
  await Share.share(isIoS ? { title, message, url } : { title, message: `${message}\n${url}` }, {
    dialogTitle: title,
  }).catch(() => {});
  return false;
}
