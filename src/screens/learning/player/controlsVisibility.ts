import { createSignal } from '@/lib/signal';
import { isScreenReaderOn } from '@/platform/screenReader';

const HIDE_AFTER = 5000;
const SCREEN_DOUBLE_TAP = 100;
const SIDE_DOUBLE_TAP = 300;

type Timer = ReturnType<typeof setTimeout>;

export type Side = 'left' | 'right';

/** Shows and hides the controls, on taps and on a timer. */
export class ControlsVisibility {
  readonly isShown = createSignal(true);
  private hideTimer?: Timer;
  private tapTimers: Partial<Record<Side | 'screen', Timer>> = {};

  /** Shows the controls and restarts the hide timer. */
  show() {
    this.hold();
    this.isShown.set(true);
    if (!isScreenReaderOn()) this.hideTimer = setTimeout(() => this.isShown.set(false), HIDE_AFTER);
  }

  /** Stops the hide timer, for example during a drag. */
  hold() {
    clearTimeout(this.hideTimer);
  }

  tapScreen() {
    this.tap('screen', SCREEN_DOUBLE_TAP, {
      single: () => this.toggle(),
      double: () => this.isShown.get() && this.show(),
    });
  }

  tapSide(side: Side, onDoubleTap: () => void) {
    this.tap(side, SIDE_DOUBLE_TAP, { single: () => this.tapScreen(), double: onDoubleTap });
  }

  dispose() {
    this.hold();
    Object.values(this.tapTimers).forEach((timer) => clearTimeout(timer));
    this.tapTimers = {};
  }

  private toggle() {
    if (!this.isShown.get()) return this.show();
    this.hold();
    this.isShown.set(false);
  }

  private tap(area: Side | 'screen', wait: number, on: { single: () => void; double: () => void }) {
    const firstTap = this.tapTimers[area];
    if (firstTap !== undefined) {
      clearTimeout(firstTap);
      this.tapTimers[area] = undefined;
      return on.double();
    }
    this.tapTimers[area] = setTimeout(() => {
      this.tapTimers[area] = undefined;
      on.single();
    }, wait);
  }
}
