export const isOnline = async () => navigator.onLine;

export function onReconnect(listener: () => void) {
  addEventListener('online', listener);
  return () => removeEventListener('online', listener);
}
