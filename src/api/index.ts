import { accountByHand } from './account/byHand';
import { accountRows } from './account/rows';
import { communityByHand } from './community/byHand';
import { communityCallbackRows, communityRows } from './community/rows';
import { callbackApi, jsonApi, promiseApi } from './endpoint';
import { freeProductRows } from './freeProducts';

export { readAgain, reportChange } from './changes';
export {
  type ApiResult,
  asPromise,
  errorMessage,
  failWith,
  isFinalRefusal,
  isUnanswered,
  isUnknown,
  NO_CONNECTION,
  orReadAgain,
  ownMessage,
  REQUEST_FAILED,
  requireRecord,
  resultOf,
} from './endpoint';

/** Accounts, offerings, uploads, payments, dashboard: `fn(body, callback)`. */
export const accountApi = { ...callbackApi(accountRows), ...accountByHand };

/** The community, its feed and spaces, courses and packages: `await fn(body)`. */
export const communityApi = {
  ...promiseApi(communityRows),
  ...callbackApi(communityCallbackRows),
  ...communityByHand,
};

/** Content that the creator gives away: `await fn(body)`. */
export const freeProductApi = jsonApi(freeProductRows);

type Pair = {
  [K in keyof typeof communityApi]: `${K}V2` extends keyof typeof communityApi ? K : never;
}[keyof typeof communityApi];

/** Excludes banners, which have separate endpoints with spaces. */
export type SpacesCall = Exclude<Pair, 'editFeedBanners'>;

/** Returns the endpoint's `V2` form if the community has feed spaces. Both take the same body. */
export const forSpaces = <K extends SpacesCall>(hasSpaces: boolean, name: K) =>
  communityApi[(hasSpaces ? `${name}V2` : name) as K];
