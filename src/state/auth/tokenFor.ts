import { isMultiCommunity } from '@/config/build';
import { isOnHost, mayCarryCredentials } from '@/platform/address';
import { buildSettings } from '@/platform/buildValues';
import { tokenStorage } from '@/platform/tokenStorage';

/** The hosts that the build trusts with the session. */
function ownHosts() {
  const { apiUrl, linkHost, webUrl, offeringHost, paymentHost, eventHost } = buildSettings;
  const { communityPagesUrl, moneyPageUrl, trustedDomains } = buildSettings;
  const ownPages = [apiUrl, linkHost, webUrl, offeringHost, paymentHost, eventHost, communityPagesUrl, moneyPageUrl];
  return [...ownPages, ...trustedDomains.split(',')];
}

/**
 * The session token, if this page may have it. In builds for several communities the token opens all of the member's
 * communities, so no creator's own domain gets it: the member signs in there.
 */
export async function tokenFor(address: string) {
  const isTrusted = !isMultiCommunity || ownHosts().some((host) => isOnHost(address, host));
  return (isTrusted && mayCarryCredentials(address) && (await tokenStorage.fetchToken('authToken'))) || undefined;
}
