import { CustomSnackbar } from '@/components/messages/CustomSnackbar';
import { removeSnackBar } from '@/state/slices/optimizeSlice';
import { snackbarAction, snackbarLift } from '@/state/snackbar';
import { useSignal } from '@/lib/signal';
import { store, useAppSelector } from '@/state/store';

/** Renders `showSnackbar` messages over the current screen. */
export function AppSnackbar() {
  const { showSnackBar = false, snackBarText = '' } = useAppSelector(({ optimizeSlice }) => optimizeSlice);
  const lift = useSignal(snackbarLift);
  const offered = useSignal(snackbarAction);
  // Also keeps Paper's snackbar out of the start-up.
  if (!snackBarText) return null;
  const action = offered?.text === snackBarText ? offered.action : undefined;
  return (
    <CustomSnackbar
      snackBarProps={{ show: showSnackBar, text: snackBarText }}
      setSnackBarProps={() => store.dispatch(removeSnackBar())}
      duration={action ? 7000 : 3500}
      action={action}
      lift={lift}
    />
  );
}
