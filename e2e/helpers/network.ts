import type { Page } from '@playwright/test';

const API = /^\/(cd|api|internal|gateway|logs|chat-service|media)\//;

/** Takes the network from the page. The app itself still loads, as on a phone. Returns a function that restores it. */
export async function loseNetwork(page: Page) {
  const context = page.context();
  await context.route(/^http/, async (route) => {
    const url = route.request().url();
    if (API.test(new URL(url).pathname)) return route.abort('internetdisconnected');
    const reply = await fetch(url);
    await route.fulfill({
      body: Buffer.from(await reply.arrayBuffer()),
      contentType: reply.headers.get('content-type') ?? undefined,
    });
  });
  await context.setOffline(true);
  return async () => {
    await context.unrouteAll({ behavior: 'ignoreErrors' });
    await context.setOffline(false);
  };
}

/** Puts the app in the background, until the returned function is called after this many minutes. */
export async function leaveApp(page: Page) {
  const setState = (state: string) =>
    page.evaluate((value) => {
      Object.defineProperty(document, 'visibilityState', { value, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    }, state);
  await setState('hidden');
  return async (minutes: number) => {
    await page.clock.setSystemTime(Date.now() + minutes * 60_000);
    await setState('visible');
  };
}
