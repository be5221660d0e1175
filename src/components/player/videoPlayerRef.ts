import type { Playback } from './playback';

const players: Playback[] = [];

/** The latest of the feed's videos that are on screen: after the full screen, the card's again. */
export const videoPlayerRef = {
  get current() {
    return players.at(-1) ?? null;
  },
};

/** The `ref` of such a player. */
export function holdVideoPlayer(player: Playback | null) {
  if (!player) return;
  players.push(player);
  return () => void players.splice(players.indexOf(player), 1);
}

/** Silences whichever of them plays. */
export function pauseVideo(except?: Playback | null) {
  for (const player of players) if (player !== except && player.isPlaying) player.pause();
}
