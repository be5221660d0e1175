import type { Page } from '@playwright/test';

import { enter, members } from '../../e2e/app';
import { feedIsCached, untilFirstText, watchFirstText, watchFrames, wheel } from '../../e2e/helpers/measure';
import { postsIn } from '../../sample-backend/posts/store';
import { inTurns, type Subject } from '../frame';

const STEP = 1500;

const opening = (page: Page, address: string) => async () => {
  await page.goto(address, { waitUntil: 'commit' });
  const result = await untilFirstText(page);
  // Unload the page so that it doesn't affect the next measurement.
  await page.goto('about:blank');
  return result;
};

async function scroll(page: Page, isAtEnd: (steps: number) => boolean | Promise<boolean>) {
  const seen = await watchFrames(page, 'feed-row');
  let steps = 0;
  for (; !(await isAtEnd(steps)); steps++) await wheel(page, STEP);
  for (let back = 0; back < steps; back++) await wheel(page, -STEP);
  const result = await seen();
  await page.close();
  return { steps, ...result };
}

const feed: Subject = async ({ backend, newPage, bareShell }) => {
  const bareAddress = await bareShell();
  backend.reset('longFeed');
  const [appPage, barePage] = [await newPage(), await newPage()];
  await enter(appPage, members.reader);
  await feedIsCached(appPage);
  await watchFirstText(appPage, postsIn(backend.state, 'space-markets')[0]!.caption!.slice(0, 20));
  await watchFirstText(barePage, 'Text 1 of twenty');

  const [app = [], bare = []] = await inTurns(opening(appPage, '/'), opening(barePage, bareAddress));
  const compared = (read: (result: (typeof app)[number]) => number) => ({
    app: app.map(read),
    against: bare.map(read),
  });

  await appPage.goto('/', { waitUntil: 'networkidle' });
  const feedScroll = await scroll(appPage, () =>
    appPage.evaluate(() => {
      const end = document.evaluate('//*[text()="All caught up!"]', document).iterateNext() as Element | null;
      return !!end && end.getBoundingClientRect().top < innerHeight;
    }),
  );
  await barePage.goto(bareAddress, { waitUntil: 'networkidle' });
  const bareScroll = await scroll(barePage, (steps) => steps === feedScroll.steps);

  return [
    { name: 'first cached post', unit: 'ms', ...compared(({ time }) => time) },
    { name: 'requests before it', app: app.map(({ requests }) => requests.length), atMost: 0 },
    { name: 'feed rows in the page', app: [feedScroll.mostRows], atMost: 40 },
    { name: 'longest frame', unit: 'ms', app: [feedScroll.longestFrame], against: [bareScroll.longestFrame] },
  ];
};

export default feed;
