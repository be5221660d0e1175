import { useSyncExternalStore } from 'react';

import { currentSound, pausePlay, startPlay } from './audioPlayer';

/**
 * Playback state for a component that renders one sound. `id` must be stable across renders. `length`, in seconds, is
 * the fallback when the file reports no duration.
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
