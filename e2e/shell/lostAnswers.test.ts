import type { Page } from '@playwright/test';

import type { SampleBackend } from '../../sample-backend/server';
import { button, enter, exactText, expect, field, members, open, radio, test } from '../app';

const MAYBE_SENT = "We don't know if this was sent. Look before you send it again.";

type Sending = {
  route: string;
  params?: object;
  /** What the field's label is, or its placeholder. */
  label: string;
  prepare?: (page: Page) => Promise<void>;
  send: string;
  to: string;
  /** Where the member finds what was sent: on the form's own screen, or on the one behind it. */
  isListed?: 'here' | 'behind';
};

const sendings: Record<string, Sending> = {
  post: { route: 'SharePost', label: 'Text of the post', send: 'Post', to: 'createPostV2', isListed: 'behind' },
  question: {
    route: 'CommunityInteraction',
    label: 'Question',
    send: 'Post Question',
    to: 'createQuestionV2',
    isListed: 'behind',
  },
  comment: {
    route: 'CommentsScreen',
    params: { currentItem: { activity_id: 'a2' }, fromReport: true },
    label: 'Write a comment',
    send: 'Post',
    to: 'addCommentV2',
    isListed: 'here',
  },
  "lesson's comment": {
    route: 'Lessons',
    params: { refCode: 'stock-picking', moduleId: 'picking-ideas', lessonId: 'picking-ideas-2' },
    label: 'Write a comment',
    prepare: (page) => button(page, 'Add a comment').click(),
    send: 'Send',
    to: 'addCommentForum',
    isListed: 'here',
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

async function sendUnanswered(backend: SampleBackend, to: string, send: () => Promise<void>) {
  const before = backend.callsOf(to).length;
  backend.hold(to, { isDone: true });
  await send();
  await expect.poll(() => backend.callsOf(to).length).toBe(before + 1);
}

/** The browser reports a moment after the backend has a request that its body has left. */
const untilSent = (page: Page, text: string) =>
  page.evaluate(
    (words) =>
      new Promise<void>((resolve) => {
        const { send } = XMLHttpRequest.prototype;
        XMLHttpRequest.prototype.send = function (body) {
          if (String(body).includes(words)) this.upload.addEventListener('load', () => resolve());
          send.call(this, body);
        };
      }),
    text,
  );

/** The backend has taken the request each time. */
const ends: Record<string, { end: End; endsApp?: boolean }> = {
  'the app ends': {
    endsApp: true,
    async end(page, backend, to, send) {
      await sendUnanswered(backend, to, send);
      await expect.poll(() => page.evaluate<string>("localStorage.getItem('app/keptTexts')")).toContain('alike');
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
      const sent = untilSent(page, 'no answer comes');
      await sendUnanswered(backend, to, send);
      await sent;
      await page.clock.fastForward('01:01');
    },
  },
};

for (const [what, { route, params, label, prepare, send, to, isListed }] of Object.entries(sendings)) {
  test(`one ${what} is sent by a member who does as the app says`, async ({ page, backend }) => {
    test.setTimeout(120_000);
    await page.clock.install();
    await enter(page, members.creator);
    const text = field(page, label);
    const visit = () => open(page, route, params);
    const back = () => button(page, 'Back').filter({ visible: true }).click();
    const isClosed = () => expect(text).toHaveCount(0);

    for (const [how, { end, endsApp }] of Object.entries(ends)) {
      await test.step(how, async () => {
        const before = backend.callsOf(to).length;
        await visit();
        await prepare?.(page);
        await expect(text).toHaveValue('');
        await text.fill(how);
        await end(page, backend, to, () => button(page, send).click());
        if (endsApp) {
          await expect(page.getByRole('tab', { name: 'Profile' })).toBeVisible();
          await visit();
          if (isListed === 'here') await prepare?.(page);
        }
        if (isListed === 'here') {
          await expect(exactText(page, how)).toHaveCount(1);
          await expect(text).toHaveValue('');
          await expect(exactText(page, MAYBE_SENT)).toHaveCount(0);
          await back();
        } else {
          await expect(exactText(page, MAYBE_SENT)).toBeVisible();
          await expect(text).toHaveValue(how);
          if (!endsApp) {
            // Looks elsewhere, without a question.
            await back();
            await isClosed();
            if (isListed) await expect(exactText(page, how)).toHaveCount(1);
            await visit();
            await expect(text).toHaveValue(how);
            await expect(exactText(page, MAYBE_SENT)).toBeVisible();
          }
          await back();
          await button(page, 'Discard').click();
        }
        await isClosed();
        expect(backend.callsOf(to)).toHaveLength(before + 1);
      });
    }
  });
}

test('without a line nothing is in doubt', async ({ page, context, backend }) => {
  await enter(page, members.creator);
  await open(page, 'SharePost');
  await field(page, 'Text of the post').fill('From the tunnel');
  await context.setOffline(true);
  await button(page, 'Post').click();
  await expect(page.getByText(/^No connection/)).toBeVisible();
  await context.setOffline(false);
  await button(page, 'Post').click();
  await expect(page.getByText('Post added successfully')).toBeVisible();
  expect(backend.callsOf('createPostV2')).toHaveLength(1);
});
