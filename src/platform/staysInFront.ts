import { AppState } from 'react-native';

/** Resolves if no other app or page has covered this one within so many milliseconds. */
export const staysInFront = (limit: number) =>
  new Promise<undefined>((resolve) => {
    const timer = setTimeout(() => {
      subscription.remove();
      resolve(undefined);
    }, limit);
    // Android runs no timers in the background, but goes on with them after the return.
    const subscription = AppState.addEventListener('change', () => {
      subscription.remove();
      clearTimeout(timer);
    });
  });
