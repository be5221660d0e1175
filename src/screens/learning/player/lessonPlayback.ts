import type { VideoHandle } from '@/components/player/playback';
import { clamp } from '@/lib/clamp';
import { createSignal } from '@/lib/signal';
import { throttle } from '@/lib/throttle';
import { markCompleted, markStarted, readPosition, toSeconds } from '@/state/lessonProgress';
import { sendReports } from '@/state/lessonReports';

import { reportPlaybackError } from './errorReport';
import { type Lesson, saveAndReport, saveForReport } from './lesson';

export const SKIP = 10;
const COMPLETION_DELAY = 1000;
/** For a few progress events after a seek, a native player may still send the old position. */
const STALE_EVENTS = 4;
const SEEK_TOLERANCE = 2;

const initialState = {
  phase: 'loading' as 'loading' | 'ready' | 'ended' | 'failed',
  isPaused: true,
  isStalled: false,
  duration: 0,
  rate: 1,
  /** Incrementing this recreates the native player. */
  attempt: 0,
};

/** Decides what each event of a lesson's video saves, reports and shows. Independent of rendering. */
export class LessonPlayback {
  readonly state = createSignal(initialState);
  /** In seconds. Separate from `state` because it updates four times a second. */
  readonly position = createSignal(0);
  private element: VideoHandle | null = null;
  /** Until then the position is a placeholder that must not be saved. */
  private hasLoaded = false;
  private isClosed = false;
  private playsOnLoad = true;
  private lastEvent?: number;
  private staleEvents = 0;
  private completionTimer?: ReturnType<typeof setTimeout>;
  private readonly trackProgress;

  constructor(private lesson: Lesson) {
    this.trackProgress = throttle(() => saveAndReport(lesson, this.position.get(), 'IN_PROGRESS'), lesson.refreshRate);
  }

  private get phase() {
    return this.state.get().phase;
  }

  private set(change: Partial<typeof initialState>) {
    this.state.set({ ...this.state.get(), ...change });
  }

  attach = (element: VideoHandle | null) => {
    this.element = element;
  };

  /** Returns the cleanup function for unmount. */
  mount() {
    this.isClosed = false;
    return () => this.close();
  }

  private close() {
    this.isClosed = true;
    this.trackProgress.cancel();
    clearTimeout(this.completionTimer);
    if (!this.hasLoaded) return;
    const { duration } = this.state.get();
    const position = this.position.get();
    const isAtEnd = this.phase === 'ended' || (duration > 0 && Math.ceil(position) >= Math.ceil(duration));
    saveAndReport(this.lesson, position, isAtEnd ? 'COMPLETED' : 'IN_PROGRESS', this.lesson.title);
  }

  // User actions.

  play() {
    this.playsOnLoad = true;
    this.lastEvent = undefined;
    if (this.phase === 'ready') this.set({ isPaused: false });
  }

  pause() {
    this.playsOnLoad = false;
    this.set({ isPaused: true, isStalled: false });
  }

  setRate(rate: number) {
    this.set({ rate });
  }

  seekTo(seconds: number) {
    const { duration } = this.state.get();
    if (!duration || this.phase === 'loading' || this.phase === 'failed') return;
    this.moveTo(clamp(seconds, 0, duration));
    if (seconds >= duration) return this.ended();
    if (this.phase === 'ended') this.set({ phase: 'ready' });
  }

  skip(seconds: number) {
    this.seekTo(this.position.get() + seconds);
  }

  replay() {
    this.seekTo(0);
    this.play();
  }

  tryAgain() {
    this.playsOnLoad = true;
    this.set({ phase: 'loading', attempt: this.state.get().attempt + 1 });
  }

  private moveTo(seconds: number) {
    this.staleEvents = STALE_EVENTS;
    this.position.set(seconds);
    this.element?.seek(seconds);
  }

  // Events from the native player.

  async loaded(mediaDuration: number) {
    const { key, duration: lessonDuration } = this.lesson;
    const duration = toSeconds(mediaDuration) || toSeconds(lessonDuration);
    const resumeAt = this.hasLoaded ? this.position.get() : await readPosition(key);
    if (this.isClosed || this.phase !== 'loading') return;

    const isFinished = [duration, lessonDuration].some((length) => length && resumeAt >= length);
    if (resumeAt && !isFinished) this.moveTo(resumeAt);
    else this.position.set(0);
    this.hasLoaded = true;
    this.set({ phase: 'ready', duration, isPaused: !this.playsOnLoad });
    void markStarted(key);
  }

  progressed(seconds: number) {
    const { isPaused, isStalled } = this.state.get();
    // Browsers also send progress events while paused.
    if (this.isClosed || this.phase !== 'ready' || isPaused) return;
    if (this.staleEvents-- > 0 && Math.abs(seconds - this.position.get()) > SEEK_TOLERANCE) return;

    const isRepeated = seconds === this.lastEvent;
    this.lastEvent = seconds;
    if (isRepeated !== isStalled) this.set({ isStalled: isRepeated });
    if (isRepeated) return;
    this.position.set(seconds);
    this.trackProgress();
  }

  ended() {
    if (this.isClosed || this.phase !== 'ready') return;
    const duration = this.state.get().duration || this.position.get();
    this.trackProgress.cancel();
    this.position.set(duration);
    this.set({ phase: 'ended', duration, isPaused: true, isStalled: false });
    void markCompleted(this.lesson.key);
    saveForReport(this.lesson, duration, 'COMPLETED', this.lesson.title);
    // Delayed, so that closing right after the end sends one report instead of two.
    this.completionTimer = setTimeout(() => void sendReports(), COMPLETION_DELAY);
  }

  /** Something else paused the video, such as a call or a browser that blocks autoplay. */
  interrupted() {
    if (this.element && !this.element.isPlaying()) this.pause();
  }

  failed(error?: unknown) {
    if (this.isClosed || this.phase === 'failed') return;
    this.set({ phase: 'failed', isPaused: true, isStalled: false });
    void reportPlaybackError(this.lesson, error);
  }
}
