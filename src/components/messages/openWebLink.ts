import { webLink } from '@/lib/format/links';

import { openLinkOrWarn } from './openLinkOrWarn';

/** Opens an untrusted link if it leads to a web page; shows an error toast otherwise. */
export const openWebLink = (text = '') => openLinkOrWarn(webLink(text));
