import type { Page } from '@playwright/test';

import { button, enter, expect, field, members, namesOf, open, test } from '../app';
import {
  begin,
  choose,
  enterAndCompose,
  enterAndEdit,
  flipFeeds,
  refuseTwice,
  sent,
  topRow,
} from '../helpers/composing';

const DAY = 86_400_000;

async function fill(page: Page, question: string, ...options: string[]) {
  await field(page, 'Question').fill(question);
  for (const [index, option] of options.entries()) {
    if (index > 1) await button(page, 'Add more').click();
    await field(page, `Option ${index + 1}`).fill(option);
  }
}

const option = (option_id: number, text: string) => ({ option_id, count: 0, option: text });

test.beforeEach(({ backend }) => begin(backend));

test('the "+" offers what the member may create, and is hidden without permissions', async ({ page, backend }) => {
  backend.state.rights = { can_create_post: false, can_create_qna: false };
  await enter(page, members.reader);
  await button(page, 'Create').click();
  await expect(button(page, /^(Post|Question|Poll|Quiz|Locked message)$/)).toHaveText([/Question/, /Poll/]);

  Object.assign(backend.state.rights, { can_create_question: false, can_create_poll: false });
  await page.reload();
  await expect(button(page, 'Filter')).toBeVisible();
  await expect(button(page, 'Create')).toBeHidden();
});

test('a poll is sent without blank options, and survives failed requests', async ({ page, backend }) => {
  await enterAndCompose(page, 'Poll');
  await fill(page, '   ', 'Gold ', 'Bonds', '  ', 'Shares');
  await expect(button(page, 'Post Poll')).toBeDisabled();
  await expect(page.getByText('Expires In')).toBeHidden();

  await field(page, 'Option 1').press('Enter');
  await expect(field(page, 'Option 2')).toBeFocused();
  await field(page, 'Option 1').focus();
  await field(page, 'Question').fill(' What did you buy? #daily');
  await expect(field(page, 'Question')).toBeFocused();
  await choose(page, 'Select Expiry: 1 day', '2 weeks');
  await refuseTwice(page, backend, 'createPollV2', 'Post Poll');
  await button(page, 'Post Poll').click();
  await expect(page.getByText('Poll added successfully in General space')).toBeVisible();
  await expect(topRow(page)).toContainText('What did you buy?');
  expect(sent(backend, 'createPollV2')).toMatchObject({
    expiry: { label: '2 weeks', value: 'TWO_WEEKS', epoch_time: expect.closeTo(Date.now() + 14 * DAY, -7) },
    activity: {
      hashtags: ['#daily'],
      media: [
        {
          question: 'What did you buy? #daily',
          global_answer: 0,
          options: [option(1, 'Gold'), option(2, 'Bonds'), option(4, 'Shares')],
        },
      ],
    },
  });
});

test("a quiz's correct answer stays with its option", async ({ page, backend }) => {
  await enterAndCompose(page, 'Quiz');
  await fill(page, 'Which is no index?', 'Nifty', 'Sensex', 'Gold', 'Silver');
  await expect(page.getByText('Maximum input of 4')).toBeVisible();
  await choose(page, 'Select the right answer', 'Gold');
  await field(page, 'Option 3').fill(' ');
  await expect(button(page, 'Select the right answer')).toBeVisible();
  await expect(button(page, 'Post Quiz')).toBeDisabled();

  await choose(page, 'Select the right answer', 'Silver');
  await field(page, 'Option 4').fill('A deposit');
  await expect(button(page, 'Select the right answer: A deposit')).toBeVisible();
  await choose(page, /^Select Expiry/, 'Lifetime');
  await refuseTwice(page, backend, 'createQnAV2', 'Post Quiz');
  await button(page, 'Post Quiz').click();
  await expect(page.getByText('Quiz added successfully in General space')).toBeVisible();
  expect(sent(backend, 'createQnAV2')).toMatchObject({
    expiry: null,
    activity: {
      media: [{ global_answer: 4, options: [option(1, 'Nifty'), option(2, 'Sensex'), option(4, 'A deposit')] }],
    },
  });
});

test('leaving asks for confirmation, and a reset keeps the tag', async ({ page }) => {
  await enterAndCompose(page, 'Poll');
  await fill(page, 'When?', 'Now', 'Later', 'Never');
  await choose(page, 'Add Tag', 'News');
  await page.goBack();
  await button(page, 'Cancel').click();
  await button(page, 'Reset').click();
  await button(page, 'Yes').click();
  await expect(page.getByRole('textbox')).toHaveText(['', '', '']);
  await expect(button(page, 'News')).toBeVisible();
  await button(page, 'Back').click();
  await expect.poll(() => namesOf(page)).toEqual(['Home']);
});

test('a question is asked in a community without spaces', async ({ page, backend }) => {
  backend.state.spaces = [];
  await enterAndCompose(page, 'Question');
  await field(page, 'Question').fill('  ');
  await button(page, 'Post Question').click();
  await field(page, 'Question').fill('\nWho keeps a budget?');
  await refuseTwice(page, backend, 'createQuestion', 'Post Question');
  await button(page, 'Post Question').click();
  await expect(page.getByText('Question added successfully', { exact: true })).toBeVisible();
  await expect(topRow(page)).toContainText('Who keeps a budget?');
  expect(backend.callsOf('createQuestion')).toHaveLength(3);
  expect(sent(backend, 'createQuestion')).toMatchObject({ spaces: [], activity: { caption: 'Who keeps a budget?' } });
});

test('a question is edited, and leaves its feeds only if somebody chooses others', async ({ page, backend }) => {
  const spaces = ['space-markets', 'space-news'];
  begin(backend, { activity_type: 'QUESTION', attachment_type: 'question', caption: 'Rent?', tags: ['Homes'], spaces });
  await enterAndEdit(page);
  await expect(field(page, 'Question')).toHaveValue('Rent?');
  await choose(page, 'Homes', 'News');
  await button(page, 'Back').click();
  await button(page, 'Cancel').click();
  await button(page, 'Back').click();
  await button(page, 'Discard').click();
  await button(page, 'Post menu').click();
  await button(page, 'Edit Post').click();
  await field(page, 'Question').fill('Rent or buy?');
  await refuseTwice(page, backend, 'updatePostV2', 'Update Question');
  await button(page, 'Update Question').click();
  await expect(page.getByText('Question updated successfully')).toBeVisible();
  await expect(topRow(page)).toContainText('Rent or buy?');
  expect(sent(backend, 'updatePostV2')).toMatchObject({ spaces, activity: { tags: ['Homes'] } });

  await button(page, 'Post menu').click();
  await button(page, 'Edit Post').click();
  await flipFeeds(page, 'General');
  await button(page, 'Update Question').click();
  await expect.poll(() => backend.state.posts[0]!.spaces).toEqual(['space-news']);
});

for (const { type, route, call, label, answer, blanks } of [
  { type: 'POLL', route: 'EditPoll', call: 'updatePoll', label: 'Update Poll', answer: 0, blanks: [5, 6] },
  { type: 'QNA', route: 'EditQuestion', call: 'updateQnA', label: 'Update Question', answer: 4, blanks: [] },
] as const) {
  test(`${route} changes the question, and every option keeps its id`, async ({ page, backend }) => {
    const options = [option(1, 'Red'), option(2, 'Green'), { ...option(4, 'Blue'), count: 7 }];
    const media = [{ question: 'Colour?', global_answer: answer, options }];
    begin(backend, {
      activity_type: type,
      attachment_type: type,
      media,
      post_actions: [{ type: 'edit', name: 'Edit Post' }],
    });
    // The menu is used only to set the active post.
    await enterAndEdit(page);
    await open(page, route);
    await expect(field(page, 'Option 4')).not.toBeEditable();
    await field(page, 'Question').fill('Which colour? ');
    await button(page, 'Back').click();
    await button(page, 'Cancel').click();
    await refuseTwice(page, backend, call, label);
    await button(page, label).dblclick();
    await expect.poll(() => namesOf(page)).toEqual(['Home', 'FeedScreen']);
    expect(backend.callsOf(call)).toHaveLength(3);
    expect(sent(backend, call).activity.media).toEqual([
      {
        question: 'Which colour? ',
        global_answer: answer,
        options: [options[0], options[1], option(3, ''), option(4, 'Blue'), ...blanks.map((id) => option(id, ''))],
      },
    ]);
  });
}
