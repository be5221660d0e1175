import { createSignal } from '@/lib/signal';
import { openSound } from '@/platform/sound';
import type { Sound } from '@/platform/types';
import { showSnackbar } from '@/state/snackbar';

import { pauseVideo } from '../player/videoPlayerRef';

/** Times are in seconds; the duration is 0 until the file has loaded. */
type SoundState = { id: string; status: 'loading' | 'playing' | 'paused'; position: number; duration: number };

/** Only one sound is active at a time; all others are at position 0. */
export const currentSound = createSignal<SoundState | null>(null);

const SPINNER_STAYS = 250;
const LOAD_LIMIT = 15000;

let player: Sound | null = null;
let timer: ReturnType<typeof setTimeout> | undefined;

function change(fields: Partial<SoundState>) {
  const state = currentSound.get();
  if (state) currentSound.set({ ...state, ...fields });
}

function after(delay: number, step: () => void) {
  clearTimeout(timer);
  timer = setTimeout(step, delay);
}

let pauseGuest: (() => void) | undefined;

/** For audio with a player of its own: stops all other sound, and calls `pause` when that audio must stop in turn. */
export function claimSound(pause: () => void) {
  if (pauseGuest === pause) return;
  cleanRecorder();
  pauseVideo();
  pauseGuest = pause;
}

/** Stops and releases the current sound, if any. Audio with a player of its own goes on. */
export function closeSound() {
  if (!player) return;
  clearTimeout(timer);
  player.close();
  player = null;
  currentSound.set(null);
}

/** Stops all audio. */
export function cleanRecorder() {
  pauseGuest?.();
  pauseGuest = undefined;
  closeSound();
}

function fail() {
  cleanRecorder();
  showSnackbar('Something went wrong');
}

function open(id: string, address: string) {
  let hasBegun = false;
  /** Wraps a callback to ignore events that arrive after the player was closed. */
  const whileOpen =
    <Args extends unknown[]>(step: (...args: Args) => void) =>
    (...args: Args) => {
      if (player === sound) step(...args);
    };
  const sound: Sound = openSound(address, {
    onProgress: whileOpen((position, duration) => {
      if (position < 0) return;
      change({ position, duration });
      if (!hasBegun)
        after(SPINNER_STAYS, () => currentSound.get()?.status === 'loading' && change({ status: 'playing' }));
      hasBegun = true;
    }),
    onPlayingChange: whileOpen((isPlaying) => {
      if (!isPlaying) change({ status: 'paused' });
      else if (currentSound.get()?.status === 'paused') change({ status: 'playing' });
    }),
    onEnd: whileOpen(cleanRecorder),
    onError: whileOpen(fail),
  });
  player = sound;
  currentSound.set({ id, status: 'loading', position: 0, duration: 0 });
  after(LOAD_LIMIT, () => currentSound.get()?.status === 'loading' && fail());
}

const isCurrent = (id: string) => currentSound.get()?.id === id;

/** Starts or resumes the sound with this id. Stops any other sound and pauses video. */
export function startPlay(id: string, address: string | undefined) {
  if (!address) return fail();
  pauseVideo();
  if (isCurrent(id)) {
    change({ status: 'playing' });
  } else {
    cleanRecorder();
    open(id, address);
  }
  player?.play();
}

/** Does nothing unless `id` is the current sound. */
export function pausePlay(id: string) {
  if (!isCurrent(id)) return;
  change({ status: 'paused' });
  player?.pause();
}
