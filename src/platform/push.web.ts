/** No push notifications in browsers. */
export const askToNotify = async () => false;
export const askToAlert = async () => false;

export const fetchPushToken = async () => '';
export const deletePushToken = async () => {};
