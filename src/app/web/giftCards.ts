import { appConfig } from '@/config/app';
import { buildSettings } from '@/platform/buildValues';
import { hostOf } from '@/platform/pages';

/**
 * Lets the gift-card partner's page ask who the member is. The script runs on every page that opens from there, so it
 * does nothing on other sites or without https.
 */
export function introduction(address: string, userId = '') {
  const params = JSON.stringify({
    authToken: userId,
    appVersion: appConfig.appVersion,
    clientId: buildSettings.giftCardsClientId,
    clientSecret: buildSettings.giftCardsClientSecret,
    env: 'prod',
  });
  return `
    if (location.protocol === 'https:' && location.host === ${JSON.stringify(hostOf(address))}) {
      window.hubbleParams = () => ${JSON.stringify(params)};
    }
    true;
  `;
}

export const backPressed = 'try { window.hubbleBackButtonPressed(); } catch {} true;';

export function asksToClose(message: string) {
  try {
    return JSON.parse(message)?.type === 'closeHostView';
  } catch {
    return false;
  }
}
