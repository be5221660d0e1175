import type { Page } from '@playwright/test';

import type { SampleBackend } from '../../sample-backend/server';
import { button, enter, exactText, expect, field, members, open, radio, test } from '../app';

const MAYBE_SENT = "We don't know if this was sent. Look before you send it again.";
const TEXT = 'File by Friday';

type Sending = {
  route: string;
  params?: object;
  /** What the field's label is, or its placeholder. */
  label: string;
  prepare?: (page: Page) => Promise<void>;
  send: string;
  to: string;
  /** The form's screen shows what was sent. */
  isListed?: boolean;
};

const sendings: Record<string, Sending> = {
  post: { route: 'SharePost', label: 'Text of the post', send: 'Post', to: 'createPostV2' },
  comment: {
    route: 'CommentsScreen',
    params: { currentItem: { activity_id: 'a2' }, fromReport: true },
    label: 'Write a comment',
    send: 'Post',
    to: 'addCommentV2',
    isListed: true,
  },
  broadcast: {
    route: 'CommNotificationSettings',
    label: 'DESCRIPTION',
    async prepare(page) {
      await radio(page, 'All community members').click();
      await field(page, 'TITLE').fill('Taxes');
    },
    send: 'Broadcast Message',
    to: 'sendNotification',
  },
  'e-mail': {
    route: 'SendEmail',
    params: { channelID: 'group-tax-desk', type: 'whatsapp_group' },
    label: 'Email text',
    send: 'Save',
    to: 'sendEmailToChannel',
  },
};

type End = (page: Page, backend: SampleBackend, to: string, send: () => Promise<void>) => Promise<void>;

/** The backend has taken the request each time. */
const ends: Record<string, { end: End; endsApp?: boolean }> = {
  'the app ends': {
    endsApp: true,
    async end(page, backend, to, send) {
      backend.hold(to, { isDone: true });
      await send();
      await expect.poll(() => backend.callsOf(to).length).toBe(1);
      await expect.poll(() => page.evaluate<string>("localStorage.getItem('app/keptTexts')")).toContain('sentAt');
      await page.reload();
    },
  },
  'a gateway gives up': {
    async end(_page, backend, to, send) {
      backend.next(to, { isDone: true, status: 504, body: 'Gateway timeout' });
      await send();
    },
  },
  'no answer comes': {
    async end(page, backend, to, send) {
      backend.hold(to, { isDone: true });
      await send();
      await expect.poll(() => backend.callsOf(to).length).toBe(1);
      await page.clock.fastForward('01:01');
    },
  },
};

for (const [what, { route, params, label, prepare, send, to, isListed }] of Object.entries(sendings)) {
  for (const [how, { end, endsApp }] of Object.entries(ends)) {
    test(`a ${what} is sent once although ${how}`, async ({ page, backend }) => {
      await page.clock.install();
      await enter(page, members.creator);
      await open(page, route, params);
      await prepare?.(page);
      const text = field(page, label);
      await text.fill(TEXT);
      await end(page, backend, to, () => button(page, send).click());
      if (endsApp) {
        await expect(page.getByRole('tab', { name: 'Profile' })).toBeVisible();
        await open(page, route, params);
      }
      if (endsApp && isListed) {
        await expect(exactText(page, TEXT)).toHaveCount(1);
        await expect(text).toHaveValue('');
      } else {
        await expect(exactText(page, MAYBE_SENT)).toBeVisible();
        await expect(text).toHaveValue(TEXT);
      }
      expect(backend.callsOf(to)).toHaveLength(1);
    });
  }
}
