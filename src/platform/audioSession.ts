import { createAudioPlayer } from 'expo-audio';

import { isIoS } from './os';

/** Pauses other apps' music by an empty player. Returns the function that lets it go on. */
function silenceOthers() {
  const keeper = createAudioPlayer(null, { keepAudioSessionActive: true });
  keeper.play();
  return () => {
    keeper.remove();
    keeper.release();
  };
}

/**
 * An iPhone has one audio session for the whole app, and other apps' music stays off until it ends. expo-audio ends it
 * shortly after its players pause, which would stop a video that has just started (58.0.12). So an empty player keeps it.
 */
let endSession: (() => void) | undefined;
let holders = 0;

/** Milliseconds that a video may take to start after the sound that it has stopped. */
const TAKEOVER = 1000;
let timer: ReturnType<typeof setTimeout> | undefined;

/** Keeps the session, if there is one, until the returned function is called. */
export function holdAudioSession() {
  clearTimeout(timer);
  holders += 1;
  return () => {
    holders -= 1;
    if (holders || !endSession) return;
    timer = setTimeout(() => {
      endSession?.();
      endSession = undefined;
    }, TAKEOVER);
  };
}

/** Call when a sound starts, and the returned function when it stops. */
export function beginAudioSession() {
  if (isIoS) endSession ??= silenceOthers();
  return holdAudioSession();
}

/** The same for a recording. On Android, only players pause other apps' music by themselves (expo-audio 58.0.12). */
export const beginRecordingSession = isIoS ? beginAudioSession : silenceOthers;
