// The client and its channels are mutated in place, so components must subscribe through these hooks to re-render.
import { useCallback, useSyncExternalStore } from 'react';

import { useSignal } from '@/lib/signal';
import type { ChatChannel, ChatClient, OwnUser } from '@/platform/chat/client';

import { chatClient } from './chatConnection';

const nothing = () => {};

/** Undefined until `initChat` has connected. */
export const useChatClient = () => useSignal(chatClient);

/** Subscribes to a channel. `select` must return a primitive or part of `data` or `state`, never a new object. */
export function useChannel<T>(channel: ChatChannel, select: (channel: ChatChannel) => T): T;
export function useChannel<T>(channel: ChatChannel | undefined, select: (channel: ChatChannel) => T): T | undefined;
export function useChannel<T>(channel: ChatChannel | undefined, select: (channel: ChatChannel) => T) {
  const subscribe = useCallback((listener: () => void) => channel?.subscribe(listener) ?? nothing, [channel]);
  return useSyncExternalStore(subscribe, () => channel && select(channel));
}

function useOwn<T>(select: (client: ChatClient) => T) {
  const client = useChatClient();
  const subscribe = useCallback(
    (listener: () => void) => client?.on('user.changed', listener).unsubscribe ?? nothing,
    [client],
  );
  return useSyncExternalStore(subscribe, () => client && select(client));
}

/** Subscribes to one field, because the unread count changes with every message. */
export const useChatUser = <Field extends keyof OwnUser>(field: Field) => useOwn(({ user }) => user?.[field]);

const NO_MUTES: string[] = [];

/** The cids of the muted chats. */
export const useMutes = () => useOwn(({ mutes }) => mutes) ?? NO_MUTES;
