import { type AudioPlayer, createAudioPlayer } from 'expo-audio';

import { isIoS } from './os';

/**
 * An iPhone has one audio session for the whole app, and other apps' music stays off until it ends. expo-audio ends it
 * shortly after its players pause, which would stop a video that has just started (58.0.12). This empty player keeps it.
 */
let keeper: AudioPlayer | undefined;
let holders = 0;

/** Milliseconds that a video may take to start after the sound that it has stopped. */
const TAKEOVER = 1000;
let timer: ReturnType<typeof setTimeout> | undefined;

function endSession() {
  keeper?.remove();
  keeper?.release();
  keeper = undefined;
}

/** Keeps the session, if there is one, until the returned function is called. */
export function holdAudioSession() {
  clearTimeout(timer);
  holders += 1;
  return () => {
    holders -= 1;
    if (!holders && keeper) timer = setTimeout(endSession, TAKEOVER);
  };
}

/** Call when a sound or recording starts, and the returned function when it stops. */
export function beginAudioSession() {
  if (isIoS && !keeper) {
    keeper = createAudioPlayer(null, { keepAudioSessionActive: true });
    keeper.play();
  }
  return holdAudioSession();
}
