import type { accountRows, accountRowsByHand } from '../src/api/account/rows';
import type { communityCallbackRows, communityRows, communityRowsByHand } from '../src/api/community/rows';
import type { freeProductRows } from '../src/api/freeProducts';
import type { Row } from '../src/api/row';
import type { Member } from './account/members';
import type { State } from './state';

/** Throw this from an answer to send an error response. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    readonly body: unknown,
  ) {
    super(`${status}`);
  }
}

/** Makes media, checkout and page URLs absolute, since the app may be served from another origin. */
export const asJson = (body: unknown, host = '') =>
  JSON.stringify(body)?.replace(/"\/(media|checkout|pages|site)\//g, `"http://${host}/$1/`);

/** Sends null for a value that the app saves as null. Typed as the app sees it: the clients drop nulls. */
export const orNull = (text: string | null | undefined) => (text || null) as string | undefined;

export type Call = {
  state: State;
  /** Returns the caller; responds 401 without a valid token. */
  member(): Member;
};

export type EndpointCall = Call & {
  path: string;
  /** The URL's parameters, for the few POST endpoints that take some. */
  query: URLSearchParams;
  /** The community that is open in the app. */
  communityId: string;
};

type Answers<Rows> = {
  [K in keyof Rows]?: Rows[K] extends Row<infer Q, infer S> ? (body: Q, call: EndpointCall) => S | Promise<S> : never;
};

export type AccountAnswers = Answers<typeof accountRows & typeof accountRowsByHand & typeof freeProductRows>;
export type CommunityAnswers = Answers<
  typeof communityRows & typeof communityCallbackRows & typeof communityRowsByHand
>;
