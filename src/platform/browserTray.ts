import type { Press, PushPayload } from './notificationTypes';

/** A notification in the form the developer page renders. */
export type Shown = { id: string; title: string; lines: string[]; data: PushPayload; timestamp: number };

let shown: Shown[] = [];
let draw: (shown: Shown[]) => void = () => {};
let hearPress: (press: Press) => void = () => {};

function set(next: Shown[]) {
  shown = next;
  draw(next);
}

/** Simulates the phone's notification tray, newest first. */
export const browserTray = {
  /** Replaces any notification with the same id. */
  put(notification: Shown) {
    const others = shown.filter(({ id }) => id !== notification.id);
    set([notification, ...others].sort((a, b) => b.timestamp - a.timestamp));
  },
  clear: () => set([]),
  press({ id, data, timestamp }: Shown) {
    set(shown.filter((other) => other.id !== id));
    hearPress({ id, data, key: `${id}/${timestamp}` });
  },
  onPress(hear: (press: Press) => void) {
    hearPress = hear;
  },
  onChange(next: (shown: Shown[]) => void) {
    draw = next;
  },
};
