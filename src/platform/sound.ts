import type { AudioPlayer } from 'expo-audio';

import type { OpenSound, SoundListener } from './types';

async function load(uri: string, listener: SoundListener) {
  const { createAudioPlayer, setAudioModeAsync } = await import('expo-audio');
  // After a recording an iPhone would play through its earpiece.
  await setAudioModeAsync({ playsInSilentMode: true, allowsRecording: false, interruptionMode: 'doNotMix' });
  // An iPhone would end the app's audio session just after a pause, and with it the video or recording that has begun.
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
  const tell = (step: (player: AudioPlayer) => void) => void loaded.then(step).catch(listener.onError);
  return {
    play: () => tell((player) => player.play()),
    pause: () => tell((player) => player.pause()),
    close: () =>
      tell((player) => {
        player.pause();
        player.remove();
        player.release();
      }),
  };
};
