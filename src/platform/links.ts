import { addEventListener, clearInitialURL, getLinkingURL } from 'expo-linking';

/** Tells of the link that launched the app and of each later one: what stands behind the host. */
export function onLink(host: string, open: (path: string) => void) {
  const start = `https://${host}/`;
  function follow(link: string | null) {
    // Or a restart would open it again.
    clearInitialURL();
    if (link?.startsWith(start)) open(link.slice(start.length));
  }
  addEventListener('url', ({ url }) => follow(url));
  follow(getLinkingURL());
}
