import { createContext, type ReactNode, use, useSyncExternalStore } from 'react';

import { useLostByRestart } from '@/components/forms/guard';
import type { ChatChannel, Rights } from '@/platform/chat/client';
import { pickDocuments } from '@/platform/pickDocument';
import { showSnackbar } from '@/state/snackbar';

import { useConversation } from '../conversation/context';
import { type Content, type Draft, draftOf } from './draft';
import { sendDraft } from './send';
import { areTooLarge, MOST_FILES, numberOfUploads, TOO_LARGE, TOO_MANY, type Upload } from './uploads';
import { useCooldown } from './useCooldown';

/** Returns the picked files. Not every picker can enforce the `most` limit. */
export type Picker = (most: number) => Promise<Upload['file'][]>;

const roomIn = (draft: Draft) => MOST_FILES - numberOfUploads(draft.get().uploads);

async function attach(draft: Draft, source: Upload['source'], pick: Picker) {
  if (roomIn(draft) <= 0) return showSnackbar(TOO_MANY);
  const picked = await pick(roomIn(draft)).catch(() => []);
  const files = picked.slice(0, Math.max(0, roomIn(draft)));
  if (areTooLarge(files)) return showSnackbar(TOO_LARGE);
  if (files.length < picked.length) showSnackbar(TOO_MANY);
  files.forEach((file) => draft.add(source, file));
}

function operationsOf(channel: ChatChannel, rights: Rights) {
  const draft = draftOf(channel);
  return {
    rights,
    onChange(text: string) {
      draft.change({ text });
      if (text && rights.sendTypingEvents) channel.keystroke().catch(() => {});
    },
    sendMessage: () => sendDraft(channel, rights),
    pickFile: () => attach(draft, 'file', pickDocuments),
    pickImages: (pick: Picker) => attach(draft, 'image', pick),
    retryUpload: (upload: Upload) => (roomIn(draft) > 0 ? void draft.upload(upload) : showSnackbar(TOO_MANY)),
    removeUpload: draft.remove,
    clearEditingState: draft.endEdit,
    clearQuotedMessageState: () => draft.change({ quotedMessage: undefined }),
  };
}

type MessageInput = Content &
  ReturnType<typeof operationsOf> & {
    /** The seconds until slow mode lets the viewer send again. */
    cooldown: number;
  };

const MessageInputContext = createContext<MessageInput | undefined>(undefined);

type Props = { channel: ChatChannel; rights: Rights; children: ReactNode };

/** Wrap only the composer in this, so that typing re-renders nothing else. */
export function MessageInputProvider({ channel, rights, children }: Props) {
  const { subscribe, get } = draftOf(channel);
  const content = useSyncExternalStore(subscribe, get);
  useLostByRestart(!!content.text || content.uploads.length > 0);
  const left = useCooldown(channel, useConversation().userId);
  // Slow mode doesn't apply to edits.
  const cooldown = content.editing ? 0 : left;
  const operations = operationsOf(channel, rights);
  const sendMessage = () => (cooldown ? undefined : operations.sendMessage());
  return (
    <MessageInputContext value={{ ...content, ...operations, cooldown, sendMessage }}>{children}</MessageInputContext>
  );
}

export function useMessageInputContext() {
  const input = use(MessageInputContext);
  if (!input) throw new Error('useMessageInputContext needs a MessageInputProvider around it');
  return input;
}
