import { createSignal } from '@/lib/signal';
import { isScreenReaderOn } from '@/platform/screenReader';

/** Options and callbacks from the component that hosts a player. Positions are in seconds. */
export type PlaybackHost = {
  autoplay?: boolean;
  /** The position to resume from, stored by the host. */
  currentTime?: number;
  defaultMuted?: boolean;
  rate?: number;
  loop?: boolean;
  hideControlsOnStart?: boolean;
  /** In milliseconds. */
  controlsTimeout?: number;
  disableControlsAutoHide?: boolean;
  /** Show the poster again at the end. Implied by `endThumbnail`. */
  endWithThumbnail?: boolean;
  endThumbnail?: unknown;
  onStart?: () => void;
  onPlayPress?: () => void;
  onProgress?: (event: { currentTime: number }) => void;
  onLoad?: (event: { duration: number }) => void;
  onEnd?: () => void;
  onMutePress?: (isMuted: boolean) => void;
  onShowControls?: () => void;
  onHideControls?: () => void;
  saveVideoTimeStamp?: (seconds: number) => void;
  onFullScreenPress?: (seconds: number) => void;
  onBackPress?: () => void;
};

/** The methods `Playback` needs from the native player. */
export type VideoHandle = { seek: (seconds: number) => void; replay: () => void; isPlaying: () => boolean };

export const playbackRates = [0.5, 1, 1.25, 1.5, 2];

const SKIP = 10;
const REPORT_AFTER = 10000;
const LOAD_LIMIT = 30000;

const initialState = (host: PlaybackHost) => ({
  /** True when the video is shown instead of its poster. */
  isStarted: !!host.autoplay,
  isPlaying: !!host.autoplay,
  hasEnded: false,
  isMuted: !!host.defaultMuted,
  isControlsVisible: !host.hideControlsOnStart,
  isLoading: true,
  hasFailed: false,
  isReplaying: false,
  isChoosingRate: false,
  rate: host.rate ?? 1,
  duration: 0,
  /** Incrementing this recreates the native player. */
  attempt: 0,
});

type PlaybackState = ReturnType<typeof initialState>;

/** The state and logic of one video player, independent of rendering. */
export class Playback {
  readonly state;
  /** In seconds. Separate from `state` because it updates four times a second. */
  readonly position = createSignal(0);
  private element: VideoHandle | null = null;
  private controlsTimer?: ReturnType<typeof setTimeout>;
  /** Debounces position reports; set while one is pending. */
  private reportTimer?: ReturnType<typeof setTimeout>;
  private lastReport?: number;
  /** A newer position that the host got elsewhere, such as from the full-screen player. */
  private movedTo?: number;
  /** While true, progress events from the native player are stale and ignored. */
  private isSettled = false;
  private loadTimer?: ReturnType<typeof setTimeout>;

  constructor(private host: PlaybackHost) {
    this.state = createSignal(initialState(host));
  }

  get isPlaying() {
    return this.state.get().isPlaying;
  }

  private set(change: Partial<PlaybackState>) {
    if (change.isPlaying) this.isSettled = false;
    this.state.set({ ...this.state.get(), ...change });
  }

  setHost(host: PlaybackHost) {
    if (host.currentTime !== this.host.currentTime) {
      this.movedTo = host.currentTime === this.lastReport ? undefined : host.currentTime;
    }
    this.host = host;
  }

  /** Returns the cleanup function for unmount. */
  mount() {
    if (this.host.autoplay) this.hideControls();
    return () => {
      clearTimeout(this.controlsTimer);
      clearTimeout(this.loadTimer);
      this.reportNow();
    };
  }

  attach = (element: VideoHandle | null) => {
    this.element = element;
    clearTimeout(this.loadTimer);
    if (!element) return;
    this.set({ isLoading: true });
    this.loadTimer = setTimeout(() => this.failed(), LOAD_LIMIT);
  };

  // Methods for the host.

  pause() {
    this.set({ isPlaying: false });
    this.showControls();
  }

  resume() {
    this.set({ isPlaying: true });
    this.showControls();
  }

  stop() {
    this.set({ isPlaying: false });
    this.seek(0);
    this.showControls();
  }

  seek(seconds: number) {
    if (!this.element) return;
    this.isSettled = false;
    this.movedTo = undefined;
    this.element.seek(seconds);
    this.moved(seconds);
  }

  /** Toggles between play and pause. */
  onPlayPress() {
    this.host.onPlayPress?.();
    const isPlaying = !this.isPlaying;
    if (isPlaying && this.movedTo !== undefined) this.seek(this.movedTo);
    this.set({ isPlaying });
    this.showControls();
  }

  // User actions.

  pressPlayButton() {
    const { isPlaying, isStarted, hasEnded } = this.state.get();
    if (isPlaying) {
      this.set({ isPlaying: false, isStarted: true, hasEnded: false });
      this.hideControls();
    } else if (isStarted) {
      this.onPlayPress();
    } else {
      if (!hasEnded) this.host.onStart?.();
      this.position.set(0);
      this.set({ isPlaying: true, isStarted: true, hasEnded: false, isReplaying: hasEnded });
      if (hasEnded) this.showControls();
      else this.hideControls();
    }
  }

  skipBack() {
    this.skipTo(Math.max(0, this.position.get() - SKIP));
  }

  skipForward() {
    const { duration } = this.state.get();
    const target = this.position.get() + SKIP;
    const nearEnd = duration > 5 ? duration - 5 : duration;
    this.skipTo(target > duration ? nearEnd : target);
  }

  private skipTo(seconds: number) {
    this.seek(seconds);
    this.set({ isPlaying: true });
    this.hideControls();
  }

  pressMute() {
    const isMuted = !this.state.get().isMuted;
    this.set({ isMuted });
    this.host.onMutePress?.(isMuted);
    this.showControls();
  }

  pressFullScreen() {
    this.set({ isPlaying: false, isStarted: true, hasEnded: false });
    this.isSettled = true;
    this.reportNow();
    this.host.onFullScreenPress?.(this.position.get());
  }

  chooseRate() {
    this.set({ isChoosingRate: true, isPlaying: false });
  }

  closeRates(rate = this.state.get().rate) {
    this.set({ isChoosingRate: false, isPlaying: true, rate });
  }

  pressVideo() {
    if (!this.state.get().isControlsVisible) return this.showControls();
    clearTimeout(this.controlsTimer);
    this.set({ isControlsVisible: false });
  }

  tryAgain() {
    this.set({ hasFailed: false, isPlaying: true, attempt: this.state.get().attempt + 1 });
  }

  private showControls() {
    this.host.onShowControls?.();
    this.set({ isControlsVisible: true });
    this.hideControls();
  }

  /** Hides the controls after a timeout. */
  private hideControls() {
    this.host.onHideControls?.();
    clearTimeout(this.controlsTimer);
    if (this.host.disableControlsAutoHide || isScreenReaderOn()) return;
    this.controlsTimer = setTimeout(() => this.set({ isControlsVisible: false }), this.host.controlsTimeout ?? 2000);
  }

  // Events from the native player.

  loaded(duration: number) {
    clearTimeout(this.loadTimer);
    this.host.onLoad?.({ duration });
    const goOnAt = this.state.get().isReplaying ? 0 : this.position.get() || this.host.currentTime || 0;
    if (goOnAt > 0) this.element?.seek(goOnAt);
    this.movedTo = undefined;
    this.position.set(goOnAt);
    this.set({ duration, isLoading: false, hasFailed: false, isReplaying: false });
  }

  progressed(currentTime: number) {
    // Some platforms keep sending progress events while paused, or send one more after the end.
    if (this.isSettled || this.state.get().isLoading || currentTime === this.position.get()) return;
    this.host.onProgress?.({ currentTime });
    this.moved(currentTime);
  }

  ended() {
    this.host.onEnd?.();
    this.position.set(0);
    if (this.host.loop) {
      this.element?.replay();
    } else {
      const toPoster = !!(this.host.endWithThumbnail || this.host.endThumbnail);
      this.set({ isPlaying: false, ...(toPoster && { isStarted: false, hasEnded: true }) });
      this.element?.seek(0);
      this.isSettled = true;
    }
    this.report(0);
  }

  /** Something else, such as a call, has paused the video. */
  interrupted() {
    if (!this.isPlaying || !this.element || this.element.isPlaying()) return;
    this.set({ isPlaying: false });
    this.showControls();
  }

  failed() {
    clearTimeout(this.loadTimer);
    this.set({ hasFailed: true, isLoading: false });
  }

  // Reporting the resume position to the host.

  private moved(currentTime: number) {
    this.position.set(currentTime);
    clearTimeout(this.reportTimer);
    this.reportTimer = currentTime > 0 ? setTimeout(() => this.report(currentTime), REPORT_AFTER) : undefined;
  }

  private reportNow() {
    if (this.reportTimer) this.report(this.position.get());
  }

  private report(seconds: number) {
    clearTimeout(this.reportTimer);
    this.reportTimer = undefined;
    this.lastReport = seconds;
    this.host.saveVideoTimeStamp?.(seconds);
  }
}
