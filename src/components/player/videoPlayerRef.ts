import type { Playback } from './playback';

/** The feed's mounted players. A set, because a card's player stays mounted under the full-screen one. */
const videoPlayerRef = new Set<Playback>();

/** Registers a player. Returns the function that unregisters it. */
export function holdVideoPlayer(player: Playback | null) {
  if (!player) return;
  videoPlayerRef.add(player);
  return () => void videoPlayerRef.delete(player);
}

/** Pauses every registered player other than `except`. */
export function pauseVideo(except?: Playback | null) {
  for (const player of videoPlayerRef) if (player !== except && player.isPlaying) player.pause();
}
