/** No push service reaches the app in a browser. */
export const askToNotify = async () => false;
export const askToAlert = askToNotify;

export const fetchPushToken = async () => '';
