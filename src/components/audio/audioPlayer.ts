import { openSound } from '@/platform/sound';
import type { Sound } from '@/platform/types';
import { showSnackbar } from '@/state/snackbar';
import { createSignal } from '@/lib/signal';

import { pauseVideo } from '../player/videoPlayerRef';

/** Times are in seconds; the duration is 0 until the file has told it. */
export type SoundState = { id: string; status: 'loading' | 'playing' | 'paused'; position: number; duration: number };

/** The app's one sound. Every other stands at its beginning. */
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

/** Stops whatever sound there is. */
export function cleanRecorder() {
  if (!player) return;
  clearTimeout(timer);
  player.close();
  player = null;
  currentSound.set(null);
}

function fail() {
  cleanRecorder();
  showSnackbar('Something went wrong');
}

function open(id: string, address: string) {
  let hasBegun = false;
  /** A sound that was closed can have something left to tell. */
  const whileOpen =
    <Told extends unknown[]>(step: (...told: Told) => void) =>
    (...told: Told) => {
      if (player === sound) step(...told);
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

/** Starts the sound of this id, or goes on with it. Another sound stops, a video pauses. */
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

/** Leaves the sounds of others alone. */
export function pausePlay(id: string) {
  if (!isCurrent(id)) return;
  change({ status: 'paused' });
  player?.pause();
}
