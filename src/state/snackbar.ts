import { removeSnackBar, setSnackBarText } from './slices/optimizeSlice';
import { createSignal } from '@/lib/signal';
import { store } from './store';

export type SnackbarAction = { label: string; onPress: () => void };

/** The action and the message it belongs to. Functions can't be kept in the store. */
export const snackbarAction = createSignal<{ text: string; action: SnackbarAction } | undefined>(undefined);

/** Shows a message at the bottom of the current screen. `action` replaces its "OK" button. */
export function showSnackbar(text: string, action?: SnackbarAction) {
  snackbarAction.set(action && { text, action });
  store.dispatch(setSnackBarText(text));
}

/** Call it when a new attempt starts, so that the last one's error doesn't stay over a success. */
export const hideSnackbar = () => void store.dispatch(removeSnackBar());

/** Hides the snackbar if it still offers this action. */
export function hideSnackbarWith(action: SnackbarAction) {
  const offered = snackbarAction.get();
  if (offered?.action !== action) return;
  snackbarAction.set(undefined);
  if (store.getState().optimizeSlice.snackBarText === offered.text) store.dispatch(removeSnackBar());
}

/** The snackbar's offset from the bottom of the screen. */
export const snackbarLift = createSignal(0);

export const LINK_COPIED = 'Link copied!';
