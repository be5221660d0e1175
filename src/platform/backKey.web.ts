const listeners: (() => boolean)[] = [];

/** The newest listener is asked first; true keeps the others from hearing. */
const press = () => [...listeners].reverse().some((listener) => listener());

// A text field keeps the keys to itself.
globalThis.addEventListener?.('keydown', ({ key }) => key === 'Escape' && press(), { capture: true });

/** Escape and the browser's Back stand in for a phone's back key. */
export function onBackKey(listener: () => boolean) {
  listeners.push(listener);
  return () => void listeners.splice(listeners.indexOf(listener), 1);
}

/** Where no listener takes the browser's Back it calls `goBack`, and leaves the page when that has nowhere to go. */
export function followBrowserBack(goBack: () => boolean) {
  const { history, navigation } = window;
  // An older browser can't tell the member's moves from the app's: there Back only changes screens.
  if (!navigation) return;
  const position = () => navigation.currentEntry?.index ?? 0;
  const isOurs = (entry?: NavigationHistoryEntry) => !!entry?.sameDocument;

  // With nothing beneath the first screen Back would leave at once.
  if (!isOurs(navigation.entries()[position() - 1])) history.pushState(history.state, '');

  let pressedOn: NavigationHistoryEntry | null = null;

  navigation.addEventListener('navigate', ({ userInitiated, navigationType, destination }) => {
    const isBack = navigationType === 'traverse' && destination.sameDocument && destination.index < position();
    if (userInitiated && isBack) pressedOn ??= navigation.currentEntry;
  });

  const undoThenPress = (event: PopStateEvent) => {
    if (!pressedOn) return;
    // React Navigation would bring back the screen that stood here once, closed or not.
    event.stopImmediatePropagation();
    if (navigation.currentEntry?.key !== pressedOn.key) return void navigation.traverseTo(pressedOn.key);
    pressedOn = null;
    if (!press() && !goBack()) history.go(navigation.entries().findIndex(isOurs) - position() - 1);
  };
  window.addEventListener('popstate', undoThenPress, { capture: true });
}
