import type { Push } from './notificationTypes';

/** No push notifications in browsers. */
export const onSilentPush: (hear: (push: Push) => Promise<void>) => void = () => {};
