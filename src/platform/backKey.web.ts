const listeners: (() => boolean)[] = [];

globalThis.addEventListener?.('keydown', ({ key }) => {
  if (key === 'Escape') [...listeners].reverse().some((listener) => listener());
});

/** Escape stands in for a phone's back key. */
export function onBackKey(listener: () => boolean) {
  listeners.push(listener);
  return () => void listeners.splice(listeners.indexOf(listener), 1);
}
