import type { Press, PushPayload } from './notificationTypes';

/** A notification as a browser page can draw it. */
export type Shown = { id: string; title: string; lines: string[]; data: PushPayload; timestamp: number };

let shown: Shown[] = [];
let draw: (shown: Shown[]) => void = () => {};
let hearPress: (press: Press) => void = () => {};

function set(next: Shown[]) {
  shown = next;
  draw(next);
}

/** Stands in for the phone's list of notifications, newest first. */
export const browserTray = {
  /** One with the id of another takes its place. */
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
