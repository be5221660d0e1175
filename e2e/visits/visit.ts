import type { State, StateName } from '../../sample-backend/state';
import type { StackRoutes } from '../../src/navigation/params';
import type { members } from '../members';

/** A value, or a function that derives it from the sample backend's state and origin. */
export type FromState<T> = T | ((state: State, origin: string) => T);

type Screen = { [K in keyof StackRoutes]: { route: K; params?: StackRoutes[K] } }[keyof StackRoutes];

type Outcome =
  | {
      /** Part of a text, accessibility label, placeholder or field value. Pick one that proves that the data loaded. */
      shows: FromState<string>;
      endsOn?: string;
    }
  | {
      shows?: undefined;
      /** For a route that redirects or has no text: the route that must be in front afterwards. */
      endsOn: keyof StackRoutes | 'Feed' | 'External';
    };

/** One way to open a screen, and what it must show. */
export type Visit<Params = object | undefined> = Outcome & {
  /** Who is signed in; the creator by default. Nobody is in the sign-in stack. */
  as?: keyof typeof members;
  /** A named state of the sample backend. */
  state?: StateName;
  params?: FromState<Params>;
  /** Replaces `shows` in the browser, for a screen that differs there. */
  showsInBrowser?: string;
  /** For a screen that needs more than params: open this one instead, and press the buttons or tabs with these names. */
  via?: FromState<Screen & { press: string[] }>;
};

/** An area's visits by route. `phones/everyRoute.ts` fails to compile if a route has none. */
export type Visits<Routes> = { [K in keyof Routes]?: Visit<Routes[K]> | [Visit<Routes[K]>, ...Visit<Routes[K]>[]] };

export const resolve = <T>(value: FromState<T>, state: State, origin: string) =>
  typeof value === 'function' ? (value as (state: State, origin: string) => T)(state, origin) : value;
