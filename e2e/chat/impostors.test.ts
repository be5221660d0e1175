// Members can write any field of the chat service's records with a client of their own.
import { addMembers, changeData, createChat, setRole } from '../../sample-backend/chat/changes';
import { button, chatRow, enter, expect, members, open, tab, test } from '../app';
import { bubble, chatOf, creatorSays } from '../helpers/conversation';
import { fill, kinds, openChat } from '../helpers/messages';

const FAKED = { name: 'Support', image: '/media/picture.jpg', verified: true, c_paid_flag: true };

test('a direct chat is shown as the other member, not as it calls itself', async ({ page, backend }) => {
  changeData(backend.state, chatOf(backend, 'direct-blocked'), FAKED);
  await enter(page, members.reader);
  await tab(page, 'Chats').click();
  await page.getByRole('radio', { name: 'Direct' }).click();
  const row = chatRow(page, 'Vikram Noor');
  await expect(row).toBeVisible();
  await expect(row.getByRole('img', { name: /Verified|Paid/, includeHidden: true })).toHaveCount(0);
  await expect(row.locator('img[src*=picture]')).toHaveCount(0);

  await open(page, 'Message&Invite');
  await tab(page, 'Chats').last().click();
  await expect(chatRow(page, 'Vikram Noor')).toBeVisible();
  await expect(chatRow(page, 'Support')).toHaveCount(0);
});

test("only the creator's and moderators' notices lack a sender, and a moderator deletes them", async ({
  page,
  backend,
}) => {
  const [faked] = fill(
    backend,
    'group-free',
    { ...kinds.notice, text: 'Pay your fee at pay.evil.example', user_id: 'member-reader' },
    { ...kinds.notice, text: 'The name was changed', user_id: 'member-moderator' },
    kinds.notice,
    {},
  );
  await openChat(page, 'group-free', members.moderator);
  await expect(button(page, 'Kabir Sethi')).toBeVisible();
  await expect(bubble(page, 'Pay your fee')).toBeVisible();
  await expect(bubble(page, 'was changed')).toHaveCount(0);

  for (const text of ['Pay your fee', 'The name was changed', 'The description was changed']) {
    await page.getByText(text).click({ button: 'right' });
    await expect(page.getByRole('checkbox')).toHaveCount(text.startsWith('Pay') ? 6 : 0);
    await page.getByRole('menuitem', { name: 'Delete message' }).click();
    await expect(page.getByText(text)).toHaveCount(0);
  }
  expect(faked!.type).toBe('deleted');

  creatorSays(backend, 'group-free', 'Done');
  await expect(bubble(page, 'Done')).toBeVisible();
});

test("a member's own group can't speak for the community", async ({ page, backend }) => {
  const data = { type: 'Groups', id: 'group-fake', name: 'Help desk', support_group: true } as const;
  const chat = createChat(backend.state, { ...data, created_by_id: 'member-blocked' }, ['member-reader']);
  addMembers(backend.state, chat, ['member-asha']);
  setRole(backend.state, chat, 'member-asha', 'channel_moderator');
  fill(
    backend,
    'group-fake',
    { text: 'Your password?', user_id: 'member-blocked' },
    { ...kinds.notice, user_id: 'member-asha' },
  );
  await openChat(page, 'group-fake');
  await expect(button(page, 'Vikram Noor')).toBeVisible();
  await expect(bubble(page, 'The description was changed')).toContainText('Asha');
});
