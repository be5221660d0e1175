import type { Push } from './notificationTypes';

/** No push service reaches the app in a browser. */
export const onSilentPush: (hear: (push: Push) => Promise<void>) => void = () => {};
