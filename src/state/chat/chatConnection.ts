import { reportChange } from '@/api';
import { appConfig, getStreamToken } from '@/config/app';
import { createSignal } from '@/lib/signal';
import type { ChatChannel, ChatClient, EventOf } from '@/platform/chat/client';
import { tokenStorage } from '@/platform/tokenStorage';

import { session } from '../auth/session';
import type { Leaver } from '../auth/signOut';
import { store } from '../store';
import { readIntoStore } from '../storeReads';
import { hasInterruptedMessages, keepUnsentMessages } from './unsentMessages';

/** The signed-in member's client, once connected. It stays set while offline and reconnects by itself. */
export const chatClient = createSignal<ChatClient | undefined>(undefined);

export const getChatClient = chatClient.get;

/** The focused conversation's channel, for the screens opened from it. */
export const activeChannel = createSignal<ChatChannel | undefined>(undefined);

type Login = { id: string; token: string };

async function connect({ id, token }: Login) {
  const [{ newChatClient }, key] = await Promise.all([import('@/platform/chat/choose'), getStreamToken()]);
  const client = newChatClient({ key, backendUrl: appConfig.baseURL });
  await client.connectUser({ id }, token);
  return client;
}

/** The owner's own deletion was reported by its request. */
function onDeletion({ channel }: EventOf<'channel.deleted'>) {
  if (!store.getState().communityMetadata.isOwner) reportChange(['network', 'purchases'], channel.id);
}

const disconnect = (client: ChatClient | undefined) => client?.disconnectUser().catch(() => {});

async function connectMember(id: string) {
  try {
    const token = await tokenStorage.fetchToken('chatToken');
    const client = token ? await connect({ id, token }) : undefined;
    client?.on('channel.deleted', onDeletion);
    return client;
  } catch (error) {
    console.warn('The chat is not connected:', error instanceof Error ? error.message : error);
    return undefined;
  }
}

/** The current or pending connection. */
let attempt: { member: string; client: Promise<ChatClient | undefined> } | undefined;

/** Clears the connection state and returns the client for the caller to disconnect. */
function release() {
  const client = attempt?.client;
  attempt = undefined;
  activeChannel.set(undefined);
  chatClient.set(undefined);
  return client;
}

/** Connects the signed-in member if needed. Resolves to whether it succeeded; never rejects. */
async function initChat() {
  const member = session.get()?.member;
  if (!member) return false;
  const own = (attempt ??= { member, client: connectMember(member) });
  const client = await own.client;
  if (attempt !== own) return !!client && client === getChatClient();
  if (!client) attempt = undefined;
  else if (client !== getChatClient()) {
    keepUnsentMessages(client);
    chatClient.set(client);
  }
  return !!client;
}

/** Returns the connected client, or throws an error with a message for the user. */
export async function connectedClient() {
  const client = (await initChat()) && getChatClient();
  if (!client) throw new Error("The chat can't be reached. Please try again!");
  return client;
}

/** Connects, and keeps trying after a failure. */
export const keepChatConnected = () => void readIntoStore('chat', connectedClient).catch(() => {});

/** Sends what the last run of the app was sending when it ended. */
export function resumeMessages() {
  if (hasInterruptedMessages()) keepChatConnected();
}

// Disconnect when the member changes. The session is briefly undefined during a community switch; ignore that.
session.subscribe(() => {
  const current = session.get();
  if (attempt && current && current.member !== attempt.member) void release()?.then(disconnect);
});

/** Sign-out step: stops the chat's pushes to this device and disconnects. */
export async function leaveChat({ userId, chatToken, pushToken }: Leaver) {
  let client = await release();
  try {
    if (!pushToken || !chatToken) return;
    client ??= await connect({ id: userId, token: chatToken });
    await client.removeDevice(userId, pushToken);
  } finally {
    await disconnect(client);
  }
}
