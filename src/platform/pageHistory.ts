import type { LinkingOptions } from '@react-navigation/native';

/** Only a browser keeps a history of its own. */
export const pageHistory: LinkingOptions<object> | undefined = undefined;
