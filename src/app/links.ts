import { buildConfig } from '@/config/build';
import { followBrowserBack } from '@/platform/backKey';
import { onLink } from '@/platform/links';
import { openWhenReady } from '@/state/links/openWhenReady';
import { goBack, navigate } from '@/navigation/rootNavigation';

/** Returns the URL's path segments; empty if it can't be parsed. */
function readPath(path: string) {
  try {
    const [names = ''] = path.split(/[?#]/);
    return names
      .split('/')
      .filter(Boolean)
      .map((part) => decodeURIComponent(part));
  } catch {
    return [];
  }
}

/** Only paths with one or two segments open a screen. */
export function openLink(path: string) {
  const parts = readPath(path);
  // Offer pages are on the web; a link to a single offer is ignored.
  if (parts[0]?.startsWith('offer')) parts.push('0');
  const [type, id] = parts;
  const open = () =>
    parts.length === 1
      ? navigate('CommonLoadingScreen', { type })
      : navigate('CommonLoadingScreenTwoProps', { type, id });
  if (parts.length === 1 || parts.length === 2) openWhenReady(open);
}

/** Handles deep links, and the browser's Back button. */
export function followLinks() {
  onLink(buildConfig.deepLinkURL, openLink);
  followBrowserBack(goBack);
}
