import { createSignal } from '@/lib/signal';
import { currentRouteKey } from '@/navigation/rootNavigation';

import { removeSnackBar, setSnackBarText } from './slices/optimizeSlice';
import { store } from './store';

export type SnackbarAction = { label: string; onPress: () => void };

type Message = {
  id: number;
  text: string;
  action?: SnackbarAction;
  /** Stays when another screen follows. */
  isSuccess?: boolean;
  /** About what is on screen, not about what the member did. */
  isReadError?: boolean;
};

/** The latest message. The store has only its text, because it can't hold functions. */
export const snackbarMessage = createSignal<Message | undefined>(undefined);

/** The error of a failed read, shown after the current message is dismissed. */
let next: { text: string; page: string | undefined } | undefined;

let count = 0;

function show(message: Omit<Message, 'id'>) {
  next = undefined;
  snackbarMessage.set({ ...message, id: (count += 1) });
  store.dispatch(setSnackBarText(message.text));
}

/** Shows a message at the bottom of the current screen, until that screen is left. `action` replaces its "OK" button. */
export const showSnackbar = (text: string, action?: SnackbarAction) => show({ text, action });

/** Reports a finished action. If its screen closes, the message moves along to the next one. */
export const showSuccess = (text: string) => show({ text, isSuccess: true });

/** Reports that what the screen shows couldn't be read again. It never covers the outcome of an action. */
export function showReadError(text: string) {
  const isCovering = store.getState().optimizeSlice.showSnackBar && !snackbarMessage.get()?.isReadError;
  if (isCovering) next = { text, page: currentRouteKey() };
  else show({ text, isReadError: true });
}

export const hideSnackbar = () => void store.dispatch(removeSnackBar());

/** Call it when the member has seen the message. */
export function dismissSnackbar() {
  hideSnackbar();
  if (next && next.page === currentRouteKey()) show({ text: next.text, isReadError: true });
}

/** Hides the snackbar if it still offers this action. */
export function hideSnackbarWith(action: SnackbarAction) {
  const message = snackbarMessage.get();
  if (message?.action !== action) return;
  snackbarMessage.set(undefined);
  if (store.getState().optimizeSlice.snackBarText === message.text) hideSnackbar();
}

/** The snackbar's offset from the bottom of the screen. */
export const snackbarLift = createSignal(0);

export const LINK_COPIED = 'Link copied!';
