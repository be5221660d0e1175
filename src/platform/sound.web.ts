import type { OpenSound } from './types';

export const openSound: OpenSound = (address, listener) => {
  const audio = new Audio(address);
  // Audio recorded in a browser has no finite duration.
  audio.ontimeupdate = () =>
    listener.onProgress(audio.currentTime, Number.isFinite(audio.duration) ? audio.duration : 0);
  audio.onplaying = () => listener.onPlayingChange(true);
  audio.onpause = () => listener.onPlayingChange(false);
  audio.onended = listener.onEnd;
  audio.onerror = listener.onError;
  return {
    // Pausing before playback starts rejects with an AbortError, which isn't a failure.
    play: () => void audio.play().catch(({ name }: Error) => name !== 'AbortError' && listener.onError()),
    pause: () => audio.pause(),
    close() {
      audio.removeAttribute('src');
      audio.load();
    },
  };
};
