import type { Change } from './row';

type Listener = (changes: readonly Change[], removedId?: string) => void;

let listener: Listener = () => {};

export const onChange = (next: Listener) => {
  listener = next;
};

/**
 * Tells the app what has changed on the backend, so that whatever shows it is read again. Endpoints do it by their
 * `changes`; call it only for what goes through no endpoint, such as joining a chat.
 */
export const reportChange = (changes: readonly Change[], removedId?: string) => listener(changes, removedId);
