import { openWrittenLink } from '@/components/messages/openWrittenLink';
import { isWebAddress } from '@/platform/address';

/** Opens only web URLs, so a message can't trigger a call, a payment or another app's deep link. */
export const openPage = (address = '') => openWrittenLink(isWebAddress(address) ? address : '');
