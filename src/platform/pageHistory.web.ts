import type { LinkingOptions } from '@react-navigation/native';

/** One address for every screen: Back and Forward work, and no parameter gets into the address. */
export const pageHistory: LinkingOptions<object> | undefined = {
  prefixes: [],
  getStateFromPath: () => undefined,
  getPathFromState: () => '/',
};
