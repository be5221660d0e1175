import type { SupportChat } from './types';

/** The service has no part in a browser. */
export const installedSupportChat: SupportChat | undefined = undefined;
