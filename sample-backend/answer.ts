import type { accountRows, accountRowsByHand } from '../src/api/account/rows';
import type { communityCallbackRows, communityRows, communityRowsByHand } from '../src/api/community/rows';
import type { Row } from '../src/api/row';
import type { Member, State } from './state';

/** Thrown by an answer that isn't a success. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    readonly body: unknown,
  ) {
    super(`${status}`);
  }
}

/** The app can have another address than this backend. */
export const asJson = (body: unknown, host = '') =>
  JSON.stringify(body)?.replaceAll('"/media/', `"http://${host}/media/`);

export type Call = {
  state: State;
  /** Who calls; a call without a valid token is refused. */
  member(): Member;
};

type Answers<Rows> = {
  [K in keyof Rows]?: Rows[K] extends Row<infer Q, infer S> ? (body: Q, call: Call) => S | Promise<S> : never;
};

export type AccountAnswers = Answers<typeof accountRows & typeof accountRowsByHand>;
export type CommunityAnswers = Answers<
  typeof communityRows & typeof communityCallbackRows & typeof communityRowsByHand
>;
