/** Of several calls in a row the last one counts, once `wait` milliseconds have passed without another. */
export function debounce<Args extends unknown[]>(run: (...args: Args) => Promise<unknown>, wait: number) {
  let timer: ReturnType<typeof setTimeout>;
  return (...args: Args) => {
    clearTimeout(timer);
    timer = setTimeout(() => void run(...args), wait);
  };
}
