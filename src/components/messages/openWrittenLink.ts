import { openOverHome, push } from '@/navigation/rootNavigation';
import { screenOfLink } from '@/state/links/linkedScreens';

import { openLinkOrWarn } from './openLinkOrWarn';

/** Opens a link in a post, a comment or a message: in the app if it names one of the community's screens. */
export function openWrittenLink(address: string) {
  const screen = screenOfLink(address);
  if (!screen) void openLinkOrWarn(address);
  else if (screen.name === 'Home') openOverHome();
  else push(screen.name, screen.params);
}
