export const isOnline = async () => navigator.onLine;

export function followNetwork(report: (isOnline: boolean) => void) {
  const check = () => report(navigator.onLine);
  check();
  const events = ['online', 'offline'] as const;
  events.forEach((name) => addEventListener(name, check));
  return () => events.forEach((name) => removeEventListener(name, check));
}
