import { setSnackBarText } from './slices/optimizeSlice';
import { createSignal } from '@/lib/signal';
import { store } from './store';

/** Tells something at the foot of whichever screen is open. */
export const showSnackbar = (text: string) => void store.dispatch(setSnackBarText(text));

/** How far above the foot of the screen it shows. */
export const snackbarLift = createSignal(0);
