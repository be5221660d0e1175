// Hiding and pinning are optimistic; a failure rolls back and shows an error.
import { accountApi, asPromise } from '@/api';
import { createSignal, useSignal } from '@/lib/signal';
import type { ChatChannel } from '@/platform/chat/client';
import { getChatClient } from '@/state/chat/chatConnection';
import { useChatUser } from '@/state/chat/chatHooks';

import { agreed } from '../actions';

/** An optimistic change that is not confirmed yet. */
type Wish = { chat: ChatChannel; what: 'hide' | 'pin' | 'unpin' };

const wishes = createSignal<Wish[]>([]);

async function whileWished(wish: Wish, request: () => Promise<void>) {
  wishes.set([...wishes.get(), wish]);
  const isDone = await agreed(request());
  wishes.set(wishes.get().filter((other) => other !== wish));
  return isDone;
}

export const hideChat = (chat: ChatChannel) => whileWished({ chat, what: 'hide' }, () => chat.hide());

export const setPinned = (chat: ChatChannel, isPinned: boolean) =>
  whileWished({ chat, what: isPinned ? 'pin' : 'unpin' }, async () => {
    await asPromise(isPinned ? accountApi.pinChannel : accountApi.unpinChannel, { type: chat.type, id: chat.id });
    const client = getChatClient();
    client?.setLocalPin(chat.cid, isPinned);
    // Picks up pins from other devices. This pin is saved even if the reload fails.
    await client?.reloadUser().catch(() => {});
  });

/** The cids of the member's pinned chats. */
export function usePinned() {
  const pinned = new Set(useChatUser('pinned'));
  for (const { chat, what } of useSignal(wishes)) {
    if (what === 'pin') pinned.add(chat.cid);
    if (what === 'unpin') pinned.delete(chat.cid);
  }
  return [...pinned];
}

export const useBeingHidden = () => useSignal(wishes).flatMap(({ chat, what }) => (what === 'hide' ? [chat] : []));
