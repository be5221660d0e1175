import type { LinkingOptions } from '@react-navigation/native';

/** Only browsers have a page history. */
export const pageHistory: LinkingOptions<object> | undefined = undefined;
