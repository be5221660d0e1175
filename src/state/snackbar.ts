import { createSignal } from '@/lib/signal';

import { removeSnackBar, setSnackBarText } from './slices/optimizeSlice';
import { store } from './store';

export type SnackbarAction = { label: string; onPress: () => void };

type Message = {
  text: string;
  action?: SnackbarAction;
  /** Stays when another screen follows. */
  isSuccess?: boolean;
};

/** The latest message. The store has only its text, because it can't hold functions. */
export const snackbarMessage = createSignal<Message | undefined>(undefined);

function show(message: Message) {
  snackbarMessage.set(message);
  store.dispatch(setSnackBarText(message.text));
}

/** Shows a message at the bottom of the current screen, until that screen is left. `action` replaces its "OK" button. */
export const showSnackbar = (text: string, action?: SnackbarAction) => show({ text, action });

/** Reports a finished action. If its screen closes, the message moves along to the next one. */
export const showSuccess = (text: string) => show({ text, isSuccess: true });

export const hideSnackbar = () => void store.dispatch(removeSnackBar());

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
