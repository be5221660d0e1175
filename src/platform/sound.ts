import type { AudioPlayer } from 'expo-audio';

import { beginAudioSession } from './audioSession';
import type { OpenSound, SoundListener } from './types';

async function load(uri: string, listener: SoundListener) {
  const { createAudioPlayer, setAudioModeAsync } = await import('expo-audio');
  // After a recording, iOS would otherwise play through the earpiece.
  await setAudioModeAsync({ playsInSilentMode: true, allowsRecording: false, interruptionMode: 'doNotMix' });
  const player = createAudioPlayer({ uri }, { updateInterval: 250 });
  let wasPlaying = false;
  player.addListener('playbackStatusUpdate', (status) => {
    if (status.error) return listener.onError();
    if (status.didJustFinish) return listener.onEnd();
    if (status.isBuffering || !status.isLoaded) return;
    if (status.playing !== wasPlaying) listener.onPlayingChange(status.playing);
    wasPlaying = status.playing;
    if (status.playing) listener.onProgress(status.currentTime, status.duration);
  });
  return player;
}

export const openSound: OpenSound = (address, listener) => {
  const loaded = load(address, listener);
  const whenLoaded = (step: (player: AudioPlayer) => void) => void loaded.then(step).catch(listener.onError);
  let endSession: (() => void) | undefined;
  function pause(player: AudioPlayer) {
    player.pause();
    endSession?.();
    endSession = undefined;
  }
  return {
    play: () =>
      whenLoaded((player) => {
        endSession ??= beginAudioSession();
        player.play();
      }),
    pause: () => whenLoaded(pause),
    close: () =>
      whenLoaded((player) => {
        pause(player);
        player.remove();
        player.release();
      }),
  };
};
