import { isMultiCommunity } from '@/config/build';
import { isOwnPage, mayCarryCredentials } from '@/platform/address';
import { tokenStorage } from '@/platform/tokenStorage';

/**
 * The session token, if this page may have it. In builds for several communities the token opens all of the member's
 * communities, so no creator's own domain gets it: the member signs in there.
 */
export async function tokenFor(address: string) {
  const isTrusted = !isMultiCommunity || isOwnPage(address);
  return (isTrusted && mayCarryCredentials(address) && (await tokenStorage.fetchToken('authToken'))) || undefined;
}
