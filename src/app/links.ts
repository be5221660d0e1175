import { buildConfig } from '@/config/build';
import { followBrowserBack } from '@/platform/backKey';
import { onLink } from '@/platform/links';
import { openWhenReady } from '@/state/links/openWhenReady';
import { goBack, navigate } from '@/navigation/rootNavigation';

/** The parts of a link's path; none where it can't be read. */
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

/** Web links have one part or two; no other opens anything. */
export function openLink(path: string) {
  const parts = readPath(path);
  // An offer's page is on the web; the link of a single one opens nothing.
  if (parts[0]?.startsWith('offer')) parts.push('0');
  const [type, id] = parts;
  const open = () =>
    parts.length === 1
      ? navigate('CommonLoadingScreen', { type })
      : navigate('CommonLoadingScreenTwoProps', { type, id });
  if (parts.length === 1 || parts.length === 2) openWhenReady(open);
}

/** Links from outside open their screens; a browser's Back leads through the screens too. */
export function followLinks() {
  onLink(buildConfig.deepLinkURL, openLink);
  followBrowserBack(goBack);
}
