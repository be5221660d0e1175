/** Trailing debounce: runs the last call once `wait` milliseconds have passed without another. */
export function debounce<Args extends unknown[]>(run: (...args: Args) => Promise<unknown>, wait: number) {
  let timer: ReturnType<typeof setTimeout>;
  return (...args: Args) => {
    clearTimeout(timer);
    timer = setTimeout(() => void run(...args), wait);
  };
}
