import type { LinkingOptions } from '@react-navigation/native';

/** Every screen has the same URL, so Back and Forward work without exposing route parameters. */
export const pageHistory: LinkingOptions<object> | undefined = {
  prefixes: [],
  getStateFromPath: () => undefined,
  getPathFromState: () => '/',
};
