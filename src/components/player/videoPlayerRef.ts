import type { Playback } from './playback';

/** The feed's videos that are on screen: under the full screen, the card's is still there. */
const videoPlayerRef = new Set<Playback>();

/** The `ref` of such a player. */
export function holdVideoPlayer(player: Playback | null) {
  if (!player) return;
  videoPlayerRef.add(player);
  return () => void videoPlayerRef.delete(player);
}

/** Silences whichever of them plays. */
export function pauseVideo(except?: Playback | null) {
  for (const player of videoPlayerRef) if (player !== except && player.isPlaying) player.pause();
}
