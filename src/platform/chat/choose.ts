import { addNetworkStateListener } from 'expo-network';
import { AppState } from 'react-native';

import { buildSettings } from '../buildValues';
import { pageOrigin } from '../pageOrigin';
import { createChatClient } from './chatClient';
import type { OnWake } from './connection';
import { hostedService } from './hosted';
import { localService } from './local';

const onWake: OnWake = (wake, sleep) => {
  const isInBackground = () => AppState.currentState === 'background';
  const subscriptions = [
    AppState.addEventListener('change', (state) => (state === 'background' ? sleep() : state === 'active' && wake())),
    addNetworkStateListener(({ isConnected }) => isConnected && !isInBackground() && wake()),
  ];
  if (isInBackground()) sleep();
  return () => subscriptions.forEach((subscription) => subscription.remove());
};

/** Throws if the build has no chat service. A build with a key never falls back to the local one. */
export function newChatClient({ key, backendUrl }: { key: string; backendUrl: string }) {
  if (key) return createChatClient(hostedService(key, buildSettings.chatUrl), onWake);
  if (buildSettings.localChat === 'true') return createChatClient(localService(backendUrl || pageOrigin), onWake);
  throw new Error('This build has neither CHAT_KEY nor LOCAL_CHAT');
}
