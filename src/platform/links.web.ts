// Navigation sets the address back to "/" as soon as it starts.
const { pathname, search } = globalThis.location ?? {};

/** A browser starts the app anew for each link: the address is the link, whatever the host. */
export function onLink(_host: string, open: (path: string) => void) {
  open(pathname.slice(1) + search);
}
