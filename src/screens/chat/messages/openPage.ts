import { openOrTell } from '@/components/messages/openOrTell';
import { isWebAddress } from '@/platform/address';

/** What came with a message opens only as a web page, never as a call, a payment or another app's command. */
export const openPage = (address = '') => void openOrTell(isWebAddress(address) ? address : '');
