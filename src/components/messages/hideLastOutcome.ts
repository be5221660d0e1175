import { hideSnackbar, snackbarMessage } from '@/state/snackbar';

import { shownToast } from './toast';

/** Call it when a new attempt starts. An error that offers an action, such as a failed upload's, stays. */
export function hideLastOutcome() {
  if (!snackbarMessage.get()?.action) hideSnackbar();
  if (shownToast.get()?.icon === 'danger') shownToast.set(undefined);
}
