import { buildConfig } from '@/config/build';
import { openOutside } from '@/platform/openOutside';

import { showSnackbar } from '../snackbar';

/** Starts an email to the brand's support address, or shows the address. Returns false if the brand has none. */
export async function writeToSupport(subject: string) {
  const address = buildConfig.supportMailAddress;
  if (!address) return false;
  const isOpen = await openOutside(`mailto:${address}?subject=${encodeURIComponent(subject)}`);
  if (!isOpen) showSnackbar(`Please write to ${address}`);
  return true;
}
