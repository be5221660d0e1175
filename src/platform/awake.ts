let count = 0;

// Loaded on first use, because the browser tests run the chat client in Node.
async function activate(tag: string) {
  const { activateKeepAwakeAsync, deactivateKeepAwake } = await import('expo-keep-awake');
  await activateKeepAwakeAsync(tag);
  return () => deactivateKeepAwake(tag);
}

/**
 * Keeps the screen on until the returned function is called. A phone that locks itself suspends the app, which ends
 * uploads and recordings.
 */
export function stayAwake() {
  const active = activate(`task-${(count += 1)}`).catch(() => undefined);
  return () => void active.then((deactivate) => deactivate?.()).catch(() => {});
}
