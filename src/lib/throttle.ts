/** Runs the first call at once, then at most one call every `wait` milliseconds, with the latest arguments. */
export function throttle<Args extends unknown[]>(run: (...args: Args) => void, wait: number) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let pending: Args | undefined;

  function runPending() {
    const args = pending;
    pending = undefined;
    timer = args && setTimeout(runPending, wait);
    if (args) run(...args);
  }

  function throttled(...args: Args) {
    pending = args;
    if (timer === undefined) runPending();
  }

  /** Drops the pending call. */
  function cancel() {
    clearTimeout(timer);
    timer = pending = undefined;
  }

  /** Runs the pending call now. */
  function flush() {
    if (!pending) return;
    clearTimeout(timer);
    runPending();
  }

  return Object.assign(throttled, { cancel, flush });
}
