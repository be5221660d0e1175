import { addEventListener, clearInitialURL, getLinkingURL } from 'expo-linking';

let follow: (link: string | null) => void = () => {};

/** Calls `open` with the path of each deep link that comes while the app runs. */
export function onLink(host: string, open: (path: string) => void) {
  const start = `https://${host}/`;
  follow = (link) => {
    // Otherwise a restart would open the link again.
    clearInitialURL();
    if (link?.startsWith(start)) open(link.slice(start.length));
  };
  addEventListener('url', ({ url }) => follow(url));
}

/** Follows the deep link that opened the window, which is no event. */
export const followWindowLink = () => follow(getLinkingURL());
