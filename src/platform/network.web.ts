export const isOnline = async () => navigator.onLine;
