// Read on import: navigation resets the URL to "/" as soon as it starts.
const { pathname, search } = globalThis.location ?? {};

/** In a browser each link reloads the app, so the page URL is the deep link, whatever its host. */
export function onLink(_host: string, open: (path: string) => void) {
  open(pathname.slice(1) + search);
}

/** No-op: a browser's window is the page. */
export const followWindowLink = () => {};
