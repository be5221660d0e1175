import { showToast } from '@/components/messages/toast';
import { buildConfig } from '@/config/build';
import { cutAtLinks } from '@/lib/format/links';
import type { Attachment, ChatChannel, Message, Rights } from '@/platform/chat/client';
import { isReceived } from '@/platform/chat/common';
import { Refused } from '@/platform/chat/service';
import { withoutGaps } from '@/platform/dictation';
import { connectedClient } from '@/state/chat/chatConnection';
import { showSnackbar } from '@/state/snackbar';
import { store } from '@/state/store';

import { heldMessage, showChatError } from '../messages/changes';
import { type Content, draftOf } from './draft';
import { attachmentsOf, isValidMessage } from './uploads';

/** Ignores the error: the list shows it on the failed message. */
const shownInList = () => {};

/** Keeps the link previews whose URL is still in the text. */
const previewsIn = (text: string, { attachments }: Message) =>
  attachments.filter(({ og_scrape_url, title_link }) =>
    cutAtLinks(text).some(({ address }) => address && [og_scrape_url, title_link].includes(address)),
  );

async function isDeleted(channel: ChatChannel, id: string) {
  const stored = await channel.readMessage(id);
  return !stored || stored.type === 'deleted';
}

async function saveEdit(channel: ChatChannel, content: Content, editing: Message, added: Attachment[]) {
  const show = ({ text, attachments }: Message) => {
    const message = heldMessage(channel, editing.id);
    if (message && message.type !== 'deleted') channel.setLocalMessage({ ...message, text, attachments });
  };
  const former = heldMessage(channel, editing.id) ?? editing;
  const { text } = content;
  const edited = { ...former, text, attachments: [...added, ...previewsIn(text, former)], quoted_message: undefined };

  const draft = draftOf(channel);
  const release = draft.hold(content);
  draft.endEdit();
  show(edited);
  try {
    await (await connectedClient()).updateMessage(edited);
  } catch (error) {
    show(former);
    if (error instanceof Refused && (await isDeleted(channel, editing.id).catch(() => false))) {
      draft.continueAsNew(content);
      showSnackbar('This message was deleted. You can send your text as a new one.');
    } else {
      draft.layOver(content);
      showChatError(error);
    }
  } finally {
    release();
  }
}

/** Sends the chat's draft. The optimistic message is in the list before this returns. */
export function sendDraft(channel: ChatChannel, rights: Rights) {
  const draft = draftOf(channel);
  const content = { ...draft.get(), text: withoutGaps(draft.get().text) };
  const { text, uploads, quotedMessage, editing } = content;
  if (!rights.sendLinks && cutAtLinks(text).some(({ address }) => address)) {
    return showToast('Links are disabled', 'Sending links is not allowed in this conversation', 'warning', {}, 4000);
  }
  if (!isValidMessage(text, uploads)) return;
  const attachments = attachmentsOf(uploads);
  if (editing && isReceived(editing)) return void saveEdit(channel, content, editing, attachments);

  if (editing) {
    // The chat service refused the original, so send the edit as a new message.
    channel.removeLocalMessage(editing.id);
    draft.endEdit();
  } else {
    draft.change({ text: '', quotedMessage: undefined, uploads: uploads.filter(({ state }) => state !== 'UPLOADED') });
  }
  channel
    .sendMessage({
      text,
      attachments: [...(editing?.attachments ?? []), ...attachments],
      mentioned_users: [],
      quoted_message_id: editing ? editing.quoted_message_id : quotedMessage?.id,
      community_id: store.getState().community.community_id,
      account_id: buildConfig.account,
    })
    .catch(shownInList);
}

/** Retries with the same id to avoid a duplicate. A message that the service blocked needs a new id. */
export function sendAgain(channel: ChatChannel, message: Message) {
  const isBlocked = message.type === 'error';
  if (isBlocked) channel.removeLocalMessage(message.id);
  const id = isBlocked ? undefined : message.id;
  channel.sendMessage({ ...message, id, mentioned_users: [] }).catch(shownInList);
}

export const greet = (channel: ChatChannel) => void channel.sendMessage({ text: '👋' }).catch(shownInList);
