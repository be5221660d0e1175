import type { OpenSound } from './types';

export const openSound: OpenSound = (address, listener) => {
  const audio = new Audio(address);
  // What a browser has recorded doesn't say how long it is.
  audio.ontimeupdate = () =>
    listener.onProgress(audio.currentTime, Number.isFinite(audio.duration) ? audio.duration : 0);
  audio.onplaying = () => listener.onPlayingChange(true);
  audio.onpause = () => listener.onPlayingChange(false);
  audio.onended = listener.onEnd;
  audio.onerror = listener.onError;
  return {
    // A pause that comes before the first note is no failure.
    play: () => void audio.play().catch(({ name }: Error) => name !== 'AbortError' && listener.onError()),
    pause: () => audio.pause(),
    close() {
      audio.removeAttribute('src');
      audio.load();
    },
  };
};
