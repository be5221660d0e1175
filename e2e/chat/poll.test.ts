import { findChat } from '../../sample-backend/chat/store';
import { bodiesOf, button, enter, expect, field, members, open, test } from '../app';
import { saveAndSee } from '../helpers/forms';

test('a poll survives another chat and a refusal, and arrives once in the chat it is for', async ({
  page,
  backend,
}) => {
  const question = 'Which day suits you? ';
  await enter(page, members.creator);
  await open(page, 'GroupChat', { channelID: 'group-free', channelType: 'Groups' });
  await button(page, 'Send a poll').click();
  await saveAndSee(page, 'Please add poll question!');
  await field(page, 'Poll question').fill(question);
  await button(page, 'Option').click();
  await button(page, 'Option').click();
  await expect(button(page, 'Option')).toBeHidden();
  for (const [index, day] of ['Mon', 'Tue', 'Wed', 'Thu'].entries()) await field(page, `Option ${index + 1}`).fill(day);
  await button(page, 'Remove option 3').click();
  await button(page, 'Option').click();
  await saveAndSee(page, 'Options can not be blank!');
  await field(page, 'Option 4').fill('Fri');

  await open(page, 'ChannelChat', { channelID: 'channel-public', channelType: 'BroadcastChannel' });
  await expect(button(page, 'Send a poll')).toBeVisible();
  await button(page, 'Back').click();
  backend.next('chat.sendMessage', { status: 403, body: { message: 'Slow down' } });
  await saveAndSee(page, 'Slow down');
  await saveAndSee(page, 'Poll created successfully!');

  await expect(page.getByText(question).filter({ visible: true })).toHaveCount(1);
  await expect(page.getByText('Not sent')).toBeHidden();
  const votingOptions = ['Mon', 'Tue', 'Thu', 'Fri'].map((value, index) => ({ id: `option${index + 1}`, value }));
  const [first, second] = bodiesOf(backend, 'chat.sendMessage');
  expect(first).toEqual(second);
  expect(second).toEqual({
    cid: 'Groups:group-free',
    message: {
      id: expect.any(String),
      text: question,
      attachments: [{ type: 'poll', multipleChoiceVote: false, votingOptions }],
    },
  });
  expect(findChat(backend.state, 'group-free')!.messages.filter(({ text }) => text === question)).toHaveLength(1);
});
