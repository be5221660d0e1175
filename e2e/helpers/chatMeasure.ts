// Chat measurements shared by the browser tests and the benchmarks.
import type { Page } from '@playwright/test';

import type { SampleBackend } from '../../sample-backend/server';
import { open } from '../app';

/** What starts the timer: opening a route, a press, or the WebSocket message that carries the text. */
type Cue = 'route' | 'press' | 'event';

/** Times are comparable between pages. */
type Seen = { cuedAt: number; shownAt: number; frames: number; requests: string[] };

/** Returns a function that waits for the first frame showing a message with this text. */
async function watchBubble(page: Page, text: string, cue: Cue) {
  const watch = await page.evaluateHandle(
    ([wanted, from]) => {
      const seen: Seen = { cuedAt: 0, shownAt: 0, frames: 0, requests: [] };
      const now = () => performance.timeOrigin + performance.now();
      const undo: (() => void)[] = [];
      const begin = () => void (seen.cuedAt ||= now());

      /** Spies on a method or getter, reporting each call's arguments and result. */
      function overhear(owner: object, name: string, hear: (given: unknown[], result: unknown) => void) {
        const former = Object.getOwnPropertyDescriptor(owner, name)!;
        const part = former.get ? 'get' : 'value';
        const wrapped = new Proxy(former[part], {
          apply(call, self, given) {
            if (part === 'value') hear(given, undefined);
            const result = Reflect.apply(call, self, given);
            if (part === 'get') hear(given, result);
            return result;
          },
        });
        Object.defineProperty(owner, name, { ...former, [part]: wrapped });
        undo.push(() => Object.defineProperty(owner, name, former));
      }

      if (from === 'route') overhear(window, 'navigate', begin);
      if (from === 'press') addEventListener('click', begin, { capture: true, once: true });
      if (from === 'event')
        overhear(MessageEvent.prototype, 'data', (_, data) => `${data}`.includes(wanted) && begin());
      overhear(XMLHttpRequest.prototype, 'open', ([, address]) => seen.cuedAt && seen.requests.push(`${address}`));

      const isShown = (row: Element) => {
        const { top, bottom } = row.getBoundingClientRect();
        const area = row.closest('[data-testid=messages]')?.getBoundingClientRect();
        return row.checkVisibility({ opacityProperty: true }) && !!area && bottom > area.top && top < area.bottom;
      };
      const shown = new Promise<Seen>((resolve) =>
        requestAnimationFrame(function look() {
          if (seen.cuedAt) seen.frames++;
          const rows = [...document.querySelectorAll('[data-testid=message]')];
          if (!rows.some((row) => row.textContent.includes(wanted) && isShown(row))) return requestAnimationFrame(look);
          undo.forEach((step) => step());
          return resolve({ ...seen, shownAt: now() });
        }),
      );
      return { shown };
    },
    [text, cue] as const,
  );
  return () => watch.evaluate(({ shown }) => shown);
}

/** Opens a chat of the state "longChat" at a message's number, or at the newest. */
export async function openLongChat(page: Page, backend: SampleBackend, channelID: string, at?: number) {
  const shown = await watchBubble(page, `#${at ?? 10_000} `, 'route');
  backend.calls = [];
  await open(page, 'GroupChat', { channelID, channelType: 'Groups', messageId: at && `${channelID}-${at}` });
  const { cuedAt, shownAt, requests } = await shown();

  const pages = backend.calls
    .filter(({ name }) => ['chat.queryChannels', 'chat.loadMessages'].includes(name))
    .slice(0, requests.filter((address) => /queryChannels|loadMessages/.test(address)).length)
    .map(({ body }) => body as { limit?: number; options?: { messages_limit: number } });
  const fetched = pages.reduce((sum, { limit, options }) => sum + (limit ?? options!.messages_limit), 0);
  return { time: shownAt - cuedAt, fetched };
}

/** One page sends a text and the other gets it. Both have a field "Message" and a button "Send". */
export async function sendAcross(sender: Page, receiver: Page, text: string) {
  await sender.getByRole('textbox', { name: 'Message', exact: true }).fill(text);
  const watched = await Promise.all([watchBubble(sender, text, 'press'), watchBubble(receiver, text, 'event')]);
  await sender.getByRole('button', { name: 'Send', exact: true }).click();
  const [own, other] = await Promise.all([watched[0](), watched[1]()]);
  return { own, other, time: other.shownAt - own.cuedAt };
}
