import { AppState } from 'react-native';

import type { LessonProgressUpdate } from '@/api/account/courses';
import { claimSound } from '@/components/audio/audioPlayer';
import { showErrorToast } from '@/components/messages/toast';
import { createSignal } from '@/lib/signal';
import { type NowPlaying, openTrack, type Track, type TrackStatus } from '@/platform/lessonAudio';
import { readPosition, savePosition } from '@/state/lessonProgress';
import { keepReport, sendReports } from '@/state/lessonReports';

const REPORT_DELAY = 10_000;
const SAVE_INTERVAL = 10_000;
/** In seconds. */
const END_MARGIN = 0.1;

export const LOAD_FAILED = 'Failed to load the sound';

type State = {
  phase: 'loading' | 'failed' | 'paused' | 'playing' | 'ended';
  /** Both in seconds. */
  position: number;
  duration: number;
  rate: number;
  isMuted: boolean;
};

type AudioSource = {
  url: string | undefined;
  /** The key of the stored position. */
  key: string;
  nowPlaying: NowPlaying;
  reportOf: (position: number, duration: number) => LessonProgressUpdate;
};

/** Plays one audio lesson, stores its position and reports it 10 seconds after playback stops. */
export function createAudioPlayback({ url, key, nowPlaying, reportOf }: AudioSource) {
  const state = createSignal<State>({
    phase: url ? 'loading' : 'paused',
    position: 0,
    duration: 0,
    rate: 1,
    isMuted: false,
  });
  const change = (fields: Partial<State>) => state.set({ ...state.get(), ...fields });
  const is = (phase: State['phase']) => state.get().phase === phase;

  let track: Track | undefined;
  /** Counts loads, so that a track that was closed while it opened is dropped. */
  let attempt = 0;
  let savedAt = 0;
  let reportTimer: ReturnType<typeof setTimeout> | undefined;

  function save(position: number) {
    savedAt = Date.now();
    void savePosition(key, position);
    void keepReport(reportOf(position, state.get().duration));
  }

  function markStopped() {
    if (!is('playing')) return;
    change({ phase: 'paused' });
    const { position } = state.get();
    if (!position) return;
    save(position);
    reportTimer = setTimeout(() => void sendReports(), REPORT_DELAY);
  }

  function markPlaying() {
    claimSound(pause);
    clearTimeout(reportTimer);
    savedAt = Date.now();
    change({ phase: 'playing' });
  }

  function pause() {
    // Also if a call has paused it, or Android would go on with it after the call.
    track?.pause();
    markStopped();
  }

  /** Rewinds too, so that "play" on the lock screen replays. */
  function end(wasHeard: boolean) {
    const { duration } = state.get();
    change({ phase: 'ended', position: duration });
    track?.pause();
    track?.seek(0);
    if (!wasHeard) return;
    // Reported at once, because the OS may suspend the app once it is silent.
    clearTimeout(reportTimer);
    save(duration);
    void sendReports();
  }

  function follow({ isPlaying = is('playing'), position, duration, didFinish }: TrackStatus, resumeAt: number) {
    if (duration) change({ duration });
    if (is('loading')) {
      const start = duration && resumeAt >= duration - END_MARGIN ? 0 : resumeAt;
      if (start) track?.seek(start);
      return change({ phase: 'paused', position: start });
    }
    if (didFinish && !is('ended') && position > 0 && state.get().duration > 0) return end(true);
    if (didFinish) return markStopped();
    // While ended, a late update can still carry the last position.
    if (is('ended') && (!isPlaying || position >= duration - 1)) return;

    // A stream reports 0 until it has resumed.
    if (position > 0 || is('ended')) change({ position });
    // The lock screen and interruptions start and stop playback too.
    if (!isPlaying) markStopped();
    else if (!is('playing')) markPlaying();
    else if (Date.now() - savedAt >= SAVE_INTERVAL) save(state.get().position);
  }

  function release() {
    attempt++;
    markStopped();
    track?.close();
    track = undefined;
  }

  function fail() {
    showErrorToast(is('loading') ? LOAD_FAILED : 'Playback failed due to audio decoding error');
    release();
    change({ phase: 'failed' });
  }

  async function load() {
    if (!url) return showErrorToast('Unable to fetch Audio URL');
    const own = ++attempt;
    change({ phase: 'loading' });
    const resumeAt = await readPosition(key);
    const opened = await openTrack(url, nowPlaying, {
      onStatus: (status) => own === attempt && follow(status, resumeAt),
      onError: () => own === attempt && fail(),
    }).catch(() => undefined);
    if (own !== attempt) return opened?.close();
    track = opened;
    if (!track) fail();
  }

  function play() {
    if (!track) return;
    if (is('ended')) change({ position: 0 });
    markPlaying();
    track.setRate(state.get().rate);
    track.setMuted(state.get().isMuted);
    track.play();
  }

  function seek(target: number) {
    const { duration } = state.get();
    if (!track) return;
    if (duration && target >= duration - END_MARGIN) return end(is('playing'));
    const position = Math.max(0, target);
    change({ position, ...(is('ended') && { phase: 'paused' }) });
    track.seek(position);
  }

  return {
    state,
    /** Loads the track. Returns the function that releases it; a pending report is still sent. */
    open() {
      void load();
      const subscription = AppState.addEventListener('change', (next) => {
        if (next !== 'active' && is('playing')) save(state.get().position);
      });
      return () => {
        subscription.remove();
        release();
      };
    },
    retry: () => void load(),
    play,
    pause,
    seek,
    step: (seconds: number) => seek(state.get().position + seconds),
    setRate(rate: number) {
      change({ rate });
      track?.setRate(rate);
    },
    toggleMute() {
      if (!track) return;
      change({ isMuted: !state.get().isMuted });
      track.setMuted(state.get().isMuted);
    },
    /** For when another screen opens on top. */
    suspend() {
      pause();
      track?.leaveLockScreen();
    },
  };
}

export type AudioPlayback = ReturnType<typeof createAudioPlayback>;
