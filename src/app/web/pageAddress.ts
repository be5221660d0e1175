import type { WebPageParams } from '@/navigation/params/shell';
import { mayCarryCredentials, withQuery } from '@/platform/address';
import { tokenFor } from '@/state/auth/tokenFor';
import { store } from '@/state/store';

type Params = Partial<WebPageParams>;

/** The query parameter that identifies the member, by page type. */
const keys: Partial<Record<string, string>> = { tools: 'qzttoken', store: 'secret', money: 'scrt_tkn' };

async function identityOf({ uri = '', userAuthParam, secret }: Params) {
  if (userAuthParam === 'userid') return store.getState().communityMetadata.userId;
  return secret ? mayCarryCredentials(uri) && secret : tokenFor(uri);
}

/** Returns the page's URL. The member's credentials are added only if the page has a `type`. */
export async function pageAddress(params: Params) {
  const { uri = '', auth, type, userAuthParam } = params;
  const identity = auth && type && (await identityOf(params));
  return identity ? withQuery(uri, { [keys[type] ?? (userAuthParam || 'authToken')]: identity }) : uri;
}
