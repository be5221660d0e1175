import { openLinkOrWarn } from '@/components/messages/openLinkOrWarn';
import { isWebAddress } from '@/platform/address';

/** What came with a message opens only as a web page, never as a call, a payment or another app's command. */
export const openPage = (address = '') => void openLinkOrWarn(isWebAddress(address) ? address : '');
