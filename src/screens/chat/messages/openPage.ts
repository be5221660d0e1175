import { openLinkOrWarn } from '@/components/messages/openLinkOrWarn';
import { isWebAddress } from '@/platform/address';

/** Opens only web URLs, so a message can't trigger a call, a payment or another app's deep link. */
export const openPage = (address = '') => void openLinkOrWarn(isWebAddress(address) ? address : '');
