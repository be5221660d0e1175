import type { ChatClient } from './client';

export function newChatClient(build: { key: string; backendUrl: string }): ChatClient {
  throw new Error(`This build has no chat service at "${build.backendUrl}"`);
}
