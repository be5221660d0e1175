import { buildConfig } from '@/config/build';
import { goBack, navigate } from '@/navigation/rootNavigation';
import { followBrowserBack } from '@/platform/backKey';
import { buildSettings } from '@/platform/buildValues';
import { onLink } from '@/platform/links';
import { onNoBrowser } from '@/platform/openOutside';
import { readPath } from '@/state/links/linkedScreens';
import { openWhenReady } from '@/state/links/openWhenReady';
import { referralIn } from '@/state/links/referral';

/** Opens the screen of a link's path, or its web page if it has none. */
export function openLink(path: string) {
  const parts = readPath(path);
  if (!parts?.length) return;
  // The page of all offers is under the id 0.
  if (parts.length === 1 && parts[0]!.startsWith('offer')) parts.push('0');
  const [type, id] = parts;
  const referral = referralIn(path);
  openWhenReady(
    () =>
      parts.length === 2
        ? navigate('CommonLoadingScreenTwoProps', { type, id, ...referral })
        : navigate('CommonLoadingScreen', { type: parts.join('/'), ...referral }),
    `${buildSettings.communityPagesUrl || `https://${buildConfig.deepLinkURL}`}/${path}`,
  );
}

/** Handles deep links, and the browser's Back button. */
export function followLinks() {
  onLink(buildConfig.deepLinkURL, openLink);
  onNoBrowser((uri) => navigate('CustomWebView', { sells: true, uri }));
  followBrowserBack(goBack);
}
