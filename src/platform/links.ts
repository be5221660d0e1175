import { addEventListener, clearInitialURL, getLinkingURL } from 'expo-linking';

/** Calls `open` with the path of the deep link that launched the app, and of each later one. */
export function onLink(host: string, open: (path: string) => void) {
  const start = `https://${host}/`;
  function follow(link: string | null) {
    // Otherwise a restart would open the link again.
    clearInitialURL();
    if (link?.startsWith(start)) open(link.slice(start.length));
  }
  addEventListener('url', ({ url }) => follow(url));
  follow(getLinkingURL());
}
