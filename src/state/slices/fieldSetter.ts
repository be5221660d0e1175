import type { PayloadAction } from '@reduxjs/toolkit';

/** Makes reducers that set one field of a slice to their payload. */
export const fieldSetter =
  <State extends object>() =>
  <K extends keyof State>(key: K) =>
  (state: State, { payload }: PayloadAction<State[K]>) => {
    state[key] = payload;
  };
