import { mayCarryCredentials, withQuery } from '@/platform/address';
import { tokenStorage } from '@/platform/tokenStorage';
import type { WebPageParams } from '@/navigation/params/shell';
import { store } from '@/state/store';

/** The query parameter that identifies the member, by page type. */
const keys: Partial<Record<string, string>> = { tools: 'qzttoken', store: 'secret', money: 'scrt_tkn' };

const identityOf = async ({ uri = '', userAuthParam, secret }: WebPageParams) =>
  userAuthParam === 'userid'
    ? store.getState().communityMetadata.userId
    : mayCarryCredentials(uri) && (secret || (await tokenStorage.fetchToken('authToken')));

/** Returns the page's URL. The member's credentials are added only if the page has a `type`. */
export async function pageAddress(params: WebPageParams) {
  const { uri = '', auth, type, userAuthParam } = params;
  const identity = auth && type && (await identityOf(params));
  return identity ? withQuery(uri, { [keys[type] ?? (userAuthParam || 'authToken')]: identity }) : uri;
}
