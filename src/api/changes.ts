import type { Change } from './row';

type Listener = (changes: readonly Change[], removedId?: string) => unknown;

let listener: Listener = () => {};

export const onChange = (next: Listener) => {
  listener = next;
};

/**
 * Tells the app what has changed on the backend, so that whatever shows it is read again. Endpoints do it by their
 * `changes`; call it only for what goes through no endpoint, such as joining a chat.
 */
export const reportChange = (changes: readonly Change[], removedId?: string) => void listener(changes, removedId);

/** For what may have changed. Resolves once it has been read again, or a read has failed. */
export async function readAgain(changes: readonly Change[]) {
  await listener(changes);
}
