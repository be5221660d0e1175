import type { AudioPlayer } from 'expo-audio';

import type { OpenSound, SoundListener } from './types';

async function load(uri: string, listener: SoundListener) {
  const { createAudioPlayer, setAudioModeAsync } = await import('expo-audio');
  // After a recording, iOS would otherwise play through the earpiece.
  await setAudioModeAsync({ playsInSilentMode: true, allowsRecording: false, interruptionMode: 'doNotMix' });
  // Otherwise iOS ends the audio session shortly after a pause, stopping a video or recording that just started.
  const player = createAudioPlayer({ uri }, { updateInterval: 250, keepAudioSessionActive: true });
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
  return {
    play: () => whenLoaded((player) => player.play()),
    pause: () => whenLoaded((player) => player.pause()),
    close: () =>
      whenLoaded((player) => {
        player.pause();
        player.remove();
        player.release();
      }),
  };
};
