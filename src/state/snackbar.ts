import { setSnackBarText } from './slices/optimizeSlice';
import { createSignal } from '@/lib/signal';
import { store } from './store';

/** Shows a message at the bottom of the current screen. */
export const showSnackbar = (text: string) => void store.dispatch(setSnackBarText(text));

/** The snackbar's offset from the bottom of the screen. */
export const snackbarLift = createSignal(0);
