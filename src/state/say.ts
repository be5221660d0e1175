import { setSnackBarText } from './optimizeSlice';
import { store } from './store';

/** Tells something at the foot of whichever screen is open. */
export const say = (text: string) => void store.dispatch(setSnackBarText(text));
