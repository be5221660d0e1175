import { settle } from '@/state/community/requests';

type Change<Value> = {
  /** Names what changes. */
  key: string;
  before: Value;
  wanted: Value;
  /** Is called again with what holds in the end, so twice the same must do no harm. */
  show: (value: Value) => void;
  send: () => Promise<unknown>;
  success?: string;
  otherwise?: string;
  /** A failure is told only where it changes what is seen. */
  isQuiet?: boolean;
};

type Unsettled = { confirmed: unknown; changes: number; sent: Promise<void> };

const unsettled = new Map<string, Unsettled>();

/**
 * Shows a value that the backend has yet to hear of, and gives the function that tells it. Requests of one key leave
 * in their order; when the newest has ended, what the backend last confirmed shows.
 */
export function optimisticUpdate<Value>({
  key,
  before,
  wanted,
  show,
  send,
  success,
  otherwise,
  isQuiet,
}: Change<Value>) {
  const value = unsettled.get(key) ?? { confirmed: before, changes: 0, sent: Promise.resolve() };
  unsettled.set(key, value);
  const number = ++value.changes;
  const isNewest = () => value.changes === number;
  const showConfirmed = () => void (isNewest() && show(value.confirmed as Value));
  show(wanted);

  async function ask() {
    const request = send().then(
      () => void (value.confirmed = wanted),
      (reason: unknown) => {
        if (!isQuiet || (isNewest() && value.confirmed !== wanted)) throw reason;
      },
    );
    const done = () => {
      showConfirmed();
      return success;
    };
    await settle(request, { done, undo: showConfirmed, otherwise });
    if (isNewest()) unsettled.delete(key);
  }
  return () => void (value.sent = value.sent.then(ask));
}
