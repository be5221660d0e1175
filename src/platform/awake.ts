import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';

let count = 0;

/**
 * Keeps the screen on until the returned function is called. A phone that locks itself suspends the app, which ends
 * uploads and recordings.
 */
export function stayAwake() {
  const tag = `task-${(count += 1)}`;
  const asked = activateKeepAwakeAsync(tag).catch(() => {});
  return () => void asked.then(() => deactivateKeepAwake(tag)).catch(() => {});
}
