// Page measurements shared by the browser tests and the benchmarks.
import type { Locator, Page } from '@playwright/test';

type Watched = { shownAt?: number; socketsAt: number[]; mostRows: number; longestFrame: number };

declare const watched: Watched;

/** From the next page load on, records the first frame that shows this text. */
export const watchFirstText = (page: Page, text: string) =>
  page.addInitScript((wanted) => {
    const own: Partial<Watched> = { socketsAt: [] };
    Object.assign(window, { watched: own });
    window.WebSocket = new Proxy(WebSocket, {
      construct(Socket, given) {
        own.socketsAt?.push(performance.now());
        return Reflect.construct(Socket, given);
      },
    });
    requestAnimationFrame(function look() {
      const texts = document.createTreeWalker(document.documentElement, NodeFilter.SHOW_TEXT);
      while (texts.nextNode()) {
        const element = texts.currentNode.nodeValue?.includes(wanted) && texts.currentNode.parentElement;
        if (!element || !element.checkVisibility({ opacityProperty: true })) continue;
        const { top, bottom } = element.getBoundingClientRect();
        if (bottom > 0 && top < innerHeight) return void (own.shownAt = performance.now());
      }
      requestAnimationFrame(look);
    });
  }, text);

/** Returns that frame's time in milliseconds since navigation, and the requests made before it. */
export async function untilFirstText(page: Page) {
  await page.waitForFunction(() => watched.shownAt, undefined, { polling: 200 });
  // A request is listed once it has ended.
  await page.waitForLoadState('networkidle');
  return page.evaluate(() => {
    const time = watched.shownAt!;
    const entries = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
    const before = entries.filter(({ startTime }) => startTime < time);
    const paths = before
      .filter(({ initiatorType }) => initiatorType !== 'img')
      .map(({ name }) => new URL(name).pathname);
    return {
      time,
      requests: [
        ...paths.filter((path) => !/^(\/bare)?\/(_expo\/|assets\/|favicon)/.test(path)),
        ...watched.socketsAt.filter((at) => at < time).map(() => 'a socket'),
      ],
    };
  });
}

/** Watches frames until the returned function is called, which reports the peak row count and longest frame. */
export async function watchFrames(page: Page, rowTestId: string) {
  await page.evaluate((id) => {
    const own = { mostRows: 0, longestFrame: 0 };
    Object.assign(window, { watched: own });
    let last = performance.now();
    requestAnimationFrame(function look() {
      const now = performance.now();
      own.longestFrame = Math.max(own.longestFrame, now - last);
      own.mostRows = Math.max(own.mostRows, document.querySelectorAll(`[data-testid="${id}"]`).length);
      last = now;
      requestAnimationFrame(look);
    });
  }, rowTestId);
  return () => page.evaluate(() => ({ mostRows: watched.mostRows, longestFrame: watched.longestFrame }));
}

/** Scrolls the mouse wheel at mid-screen and waits one frame. */
export async function wheel(page: Page, distance: number) {
  await page.mouse.move(195, 420);
  await page.mouse.wheel(0, distance);
  await page.evaluate(() => new Promise(requestAnimationFrame));
}

async function renderedMeanwhile(field: Locator, parts: string) {
  const before = await field.evaluateHandle((element, selector) => {
    // React replaces an element's props with each render.
    const key = Object.keys(element).find((name) => name.startsWith('__reactProps$')) as keyof Element;
    return { key, all: [...document.querySelectorAll(selector)].map((each) => [each, each[key]] as const) };
  }, parts);
  await field.press('x');
  await field.page().evaluate(() => new Promise(requestAnimationFrame));
  return before.evaluate(({ key, all }) => all.filter(([each, props]) => each[key] !== props).length);
}

/** Types into the field, and returns how many fields, or other parts of the page, React renders again for a letter. */
export async function renderedByKey(field: Locator, parts = 'input, textarea') {
  const counts = [];
  // Something else may render at the same time, but not for each letter.
  for (let letter = 0; letter < 3; letter++) counts.push(await renderedMeanwhile(field, parts));
  return Math.min(...counts);
}

/** Waits until the feed is cached for the next launch. */
export const feedIsCached = (page: Page) =>
  page.waitForFunction(() =>
    ['user', 'community', 'activities', 'eventsList', 'v2banners'].every((name) =>
      Object.keys(localStorage).some((key) => key.endsWith(`/${name}`)),
    ),
  );
