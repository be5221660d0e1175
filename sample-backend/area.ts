import type { AccountAnswers, CommunityAnswers } from './answer';
import type { Page } from './pages';
import type { State } from './state';

/** Everything that one area adds to the sample backend. Each area's folder exports one from its `area.ts`. */
export type Area<Slice extends object = object> = {
  /** Returns the area's own slice of the state. */
  seed: () => Slice;
  /** For seed data that needs other areas (members, chats). Runs once all slices exist, in the order of `areas`. */
  afterSeed?: (state: State) => void;
  /** Answers to `accountApi`, one object per subject. */
  accountAnswers: AccountAnswers[];
  /** Answers to `communityApi`, one object per subject. */
  communityAnswers: CommunityAnswers[];
  /** Endpoints that get `{}`: the app ignores the response and there is nothing to store. */
  needNoAnswer?: (keyof AccountAnswers | keyof CommunityAnswers)[];
  /** Web pages and other URLs that aren't endpoints, by path. ":name" matches one segment. */
  pages?: Record<string, Page>;
  /** Named states, for `backend.reset(name)`. Each mutates the seeded state, in any area's slice. */
  states: Record<string, (state: State) => void>;
};
