import type { Playback } from './playback';

/** The feed's video that is on screen: whatever must silence it finds it here. */
export const videoPlayerRef: { current: Playback | null } = { current: null };

/** The `ref` of such a player. Its end doesn't remove one that came after it. */
export function holdVideoPlayer(player: Playback | null) {
  videoPlayerRef.current = player;
  return () => {
    if (videoPlayerRef.current === player) videoPlayerRef.current = null;
  };
}
