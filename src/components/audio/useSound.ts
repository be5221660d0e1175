import { useSyncExternalStore } from 'react';

import { currentSound, pausePlay, startPlay } from './audioPlayer';

/**
 * For whatever draws one sound. The id says which, and stays the same however often it is drawn.
 * `length`, in seconds, serves where the file doesn't tell its own.
 */
export function useSound(id: string, address: string | undefined, length = 0) {
  const own = useSyncExternalStore(currentSound.subscribe, () => {
    const sound = currentSound.get();
    return sound?.id === id ? sound : null;
  });
  const position = own?.position ?? 0;
  const duration = own?.duration || length;
  const isOn = !!own && own.status !== 'paused';
  return {
    isLoading: own?.status === 'loading',
    isPlaying: own?.status === 'playing',
    position,
    /** From 0 to 1. */
    progress: duration ? Math.min(1, position / duration) : 0,
    toggle: () => (isOn ? pausePlay(id) : startPlay(id, address)),
  };
}
