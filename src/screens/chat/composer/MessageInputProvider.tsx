import { createContext, type ReactNode, use, useSyncExternalStore } from 'react';

import { cameraErrorText } from '@/components/pictures/cameraErrorText';
import { whilePicking } from '@/components/pictures/whilePicking';
import { createSignal, useSignal } from '@/lib/signal';
import type { ChatChannel, Rights } from '@/platform/chat/client';
import { shrinkPicture } from '@/platform/media';
import { pickDocuments } from '@/platform/pickDocument';
import type { Area, PickedFile } from '@/platform/types';
import { useLostPhoto } from '@/state/lostPhotos';
import { showSnackbar } from '@/state/snackbar';

import { useConversation } from '../conversation/context';
import { type Content, type Draft, draftOf } from './draft';
import { sendDraft } from './send';
import { areTooLarge, MOST_FILES, numberOfUploads, TOO_LARGE, TOO_MANY, type Upload } from './uploads';
import { useCooldown } from './useCooldown';

/** Returns the picked files. Not every picker can enforce the `most` limit. */
export type Picker = (most: number, cid: string) => Promise<Upload['file'][]>;

const LONGEST_SIDE = 1000;

export const shrinkForChat = (picture: PickedFile, area?: Area) => shrinkPicture(picture, area, LONGEST_SIDE);

/** The chat whose picked files are on their way. */
const waiting = createSignal<string | undefined>(undefined);

export const waitFor = <Picked,>(cid: string, pick: () => Promise<Picked>) =>
  whilePicking(pick, (waits) => waiting.set(waits ? cid : undefined));

const roomIn = (draft: Draft) => MOST_FILES - numberOfUploads(draft.get().uploads);

async function attach(channel: ChatChannel, source: Upload['source'], pick: Picker) {
  const draft = draftOf(channel);
  if (roomIn(draft) <= 0) return showSnackbar(TOO_MANY);
  const picked = await pick(roomIn(draft), channel.cid).catch((error: unknown) => {
    showSnackbar(cameraErrorText(error));
    return [];
  });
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
    pickFile: () => attach(channel, 'file', (_most, cid) => waitFor(cid, pickDocuments)),
    pickImages: (pick: Picker) => attach(channel, 'image', pick),
    retryUpload: (upload: Upload) => (roomIn(draft) > 0 ? void draft.upload(upload) : showSnackbar(TOO_MANY)),
    removeUpload: draft.remove,
    clearEditingState: draft.endEdit,
    clearQuotedMessageState: () => draft.change({ quotedMessage: undefined }),
  };
}

type MessageInput = Content &
  ReturnType<typeof operationsOf> & {
    waitsForFiles: boolean;
    /** The seconds until slow mode lets the viewer send again. */
    cooldown: number;
  };

const MessageInputContext = createContext<MessageInput | undefined>(undefined);

type Props = { channel: ChatChannel; rights: Rights; children: ReactNode };

/** Wrap only the composer in this, so that typing re-renders nothing else. */
export function MessageInputProvider({ channel, rights, children }: Props) {
  const { subscribe, get } = draftOf(channel);
  const content = useSyncExternalStore(subscribe, get);
  const left = useCooldown(channel, useConversation().userId);
  const waitsForFiles = useSignal(waiting) === channel.cid;
  // Slow mode doesn't apply to edits.
  const cooldown = content.editing ? 0 : left;
  const operations = operationsOf(channel, rights);
  useLostPhoto(channel.cid, (photo) => void operations.pickImages(async () => [await shrinkForChat(photo)]));
  const sendMessage = () => (cooldown ? undefined : operations.sendMessage());
  return (
    <MessageInputContext value={{ ...content, ...operations, waitsForFiles, cooldown, sendMessage }}>
      {children}
    </MessageInputContext>
  );
}

export function useMessageInputContext() {
  const input = use(MessageInputContext);
  if (!input) throw new Error('useMessageInputContext needs a MessageInputProvider around it');
  return input;
}
