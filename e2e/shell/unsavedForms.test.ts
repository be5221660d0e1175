import type { Page } from '@playwright/test';

import type { SampleBackend } from '../../sample-backend/server';
import type { StateName } from '../../sample-backend/state';
import { button, enter, expect, field, members, namesOf, open, test } from '../app';
import { enterWith } from '../helpers/posts';
import { stops } from '../visits/all';
import { resolve } from '../visits/visit';

/** What to change: the text of a field, or a control to press. */
type Edit = { type: string } | { press: string };

type Group = { state?: StateName; forms: Record<string, Edit> };

/** The forms that `forms.test.ts` doesn't have yet, by route. Their params are those of their first visit. */
const groups: Record<string, Group> = {
  chat: {
    forms: {
      SendPoll: { type: 'Poll question' },
      AddChannelCategory: { type: 'Category' },
      EditChannelSettings: { press: 'Private Channel' },
      AddAdminsFromSubscribersGroup: { press: 'Kabir Sethi' },
    },
  },
  community: { forms: { SortBanner: { press: 'Move down' }, CommNotificationSettings: { type: 'TITLE' } } },
  posts: {
    forms: {
      CommentsScreen: { type: 'Write a comment' },
      CommunityInteraction: { type: 'Question' },
      SharePost: { type: 'Text of the post' },
      CommunityQuestion: { type: 'Option 2' },
      CommunityPoll: { type: 'Option 2' },
      EditPoll: { type: 'Question' },
    },
  },
  services: {
    forms: {
      AddNewServicePersonalInteraction: { type: 'Name of Service' },
      AddNewServiceAskQuestionPersonalInteraction: { type: 'Question' },
      AddNewServiceAvailabilityPersonalInteraction: { press: 'Sunday' },
      SolveQueriesScreen: { type: 'Answer to query 1' },
    },
  },
  'access to services': { state: 'accessNew', forms: { AskQuestion: { press: 'Over 10,000' } } },
};

const TYPED = '12';

const back = (page: Page) =>
  button(page, /^(Back|Close)$/)
    .filter({ visible: true })
    .first()
    .click();
const isOpen = async (page: Page, route: string) => (await namesOf(page)).at(-1) === route;

/** Returns the control to change. */
async function openForm(page: Page, { state }: SampleBackend, route: string, edit: Edit) {
  const { params } = stops.find((stop) => stop.route === route)!;
  await open(page, route, resolve(params, state, new URL(page.url()).origin));
  const control = 'type' in edit ? field(page, edit.type) : page.getByLabel(edit.press, { exact: true });
  const shown = control.filter({ visible: true }).first();
  await expect(shown, route).toBeVisible();
  return shown;
}

for (const [title, { state, forms }] of Object.entries(groups)) {
  test(`${title}: Back asks before it discards edits, and only then`, async ({ page, backend }) => {
    test.setTimeout(60_000 + Object.keys(forms).length * 15_000);
    backend.reset(state);
    await enter(page, members.creator);

    for (const [route, edit] of Object.entries(forms)) {
      await openForm(page, backend, route, edit);
      await back(page);
      await expect.poll(() => isOpen(page, route), `${route} closes unchanged`).toBe(false);

      const control = await openForm(page, backend, route, edit);
      if ('type' in edit) await control.fill(TYPED);
      else await control.click();
      await back(page);
      await button(page, /^(Cancel|No ! STAY HERE)$/).click();
      expect(await isOpen(page, route), route).toBe(true);
      if ('type' in edit) await expect(control, route).toHaveValue(TYPED);

      await back(page);
      await button(page, /^(Discard|Yes ! GO BACK)$/).click();
      await expect.poll(() => isOpen(page, route), `${route} closes`).toBe(false);
    }
  });
}

test('a sheet asks before its backdrop or the back key discards a text', async ({ page, backend }) => {
  await enterWith(page, backend, members.reader, 'a3');
  const note = page.getByPlaceholder('Say something about this...');
  const pressBackdrop = () => page.mouse.click(195, 20);

  await button(page, 'Share').click();
  await expect(note).toBeFocused();
  await pressBackdrop();
  await expect(note).toBeHidden();

  await button(page, 'Share').click();
  await expect(note).toBeFocused();
  await note.fill('Read this');
  for (const leave of [pressBackdrop, () => page.keyboard.press('Escape')]) {
    await leave();
    await button(page, 'Cancel').click();
    await expect(note).toHaveValue('Read this');
  }
  await pressBackdrop();
  await button(page, 'Discard').click();
  await expect(note).toBeHidden();
});
