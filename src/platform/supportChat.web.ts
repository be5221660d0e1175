import type { SupportChat } from './types';

/** No support chat in browsers. */
export const installedSupportChat: SupportChat | undefined = undefined;
