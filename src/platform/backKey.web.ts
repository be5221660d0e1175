const listeners: (() => boolean)[] = [];

/** The newest listener runs first; returning true stops propagation. */
const press = () => [...listeners].reverse().some((listener) => listener());

// Use the capture phase, because text fields stop key events from bubbling.
globalThis.addEventListener?.('keydown', ({ key }) => key === 'Escape' && press(), { capture: true });

/** Escape and the browser's Back act as the phone's back button. */
export function onBackKey(listener: () => boolean) {
  listeners.push(listener);
  return () => void listeners.splice(listeners.indexOf(listener), 1);
}

/** Calls `goBack` when no listener handles the browser's Back, and leaves the page if that returns false. */
export function followBrowserBack(goBack: () => boolean) {
  const { history, navigation } = window;
  // Without the Navigation API, user and app navigations look the same, so Back only changes screens.
  if (!navigation) return;
  const position = () => navigation.currentEntry?.index ?? 0;
  const isOurs = (entry?: NavigationHistoryEntry) => !!entry?.sameDocument;

  // Add a history entry, or Back on the first screen would leave the page immediately.
  if (!isOurs(navigation.entries()[position() - 1])) history.pushState(history.state, '');

  let pressedOn: NavigationHistoryEntry | null = null;

  navigation.addEventListener('navigate', ({ userInitiated, navigationType, destination }) => {
    const isBack = navigationType === 'traverse' && destination.sameDocument && destination.index < position();
    if (userInitiated && isBack) pressedOn ??= navigation.currentEntry;
  });

  const undoThenPress = (event: PopStateEvent) => {
    if (!pressedOn) return;
    // Otherwise React Navigation would restore this history entry's screen, even if it was closed.
    event.stopImmediatePropagation();
    if (navigation.currentEntry?.key !== pressedOn.key) return void navigation.traverseTo(pressedOn.key);
    pressedOn = null;
    if (!press() && !goBack()) history.go(navigation.entries().findIndex(isOurs) - position() - 1);
  };
  window.addEventListener('popstate', undoThenPress, { capture: true });
}
