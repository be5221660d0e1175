import { settle } from '@/state/community/requests';

type Change<Value> = {
  /** Identifies the value being updated. */
  key: string;
  before: Value;
  wanted: Value;
  /** Must be idempotent: it is called again with the final value. */
  show: (value: Value) => void;
  send: () => Promise<unknown>;
  success?: string;
  otherwise?: string;
  /** Show an error only if the rollback changes what is on screen. */
  isQuiet?: boolean;
  /** Replaces the snackbar. */
  showError?: (text: string) => void;
};

type Unsettled = { confirmed: unknown; changes: number; sent: Promise<void> };

const unsettled = new Map<string, Unsettled>();

/**
 * Applies an optimistic update and returns the function that sends it. Requests with the same key are sent in order;
 * once the newest settles, the last confirmed value is shown, which rolls back a failure.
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
  showError,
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
    await settle(request, { done, undo: showConfirmed, otherwise, showError });
    if (isNewest()) unsettled.delete(key);
  }
  return () => void (value.sent = value.sent.then(ask));
}
