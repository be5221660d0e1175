import { CustomSnackbar } from '@/components/messages/CustomSnackbar';
import { useHideOnLeave } from '@/components/messages/useHideOnLeave';
import { useSignal } from '@/lib/signal';
import { hideSnackbar, snackbarLift, snackbarMessage } from '@/state/snackbar';
import { useAppSelector } from '@/state/store';

/** Renders `showSnackbar` messages over the current screen. */
export function AppSnackbar() {
  const { showSnackBar = false, snackBarText = '' } = useAppSelector(({ optimizeSlice }) => optimizeSlice);
  const lift = useSignal(snackbarLift);
  const latest = useSignal(snackbarMessage);
  const message = latest?.text === snackBarText ? latest : undefined;
  useHideOnLeave(message?.isSuccess ? undefined : message, hideSnackbar);
  // Also keeps Paper's snackbar out of the start-up.
  if (!snackBarText) return null;
  return (
    <CustomSnackbar
      snackBarProps={{ show: showSnackBar, text: snackBarText }}
      setSnackBarProps={hideSnackbar}
      duration={message?.action ? 7000 : 3500}
      action={message?.action}
      lift={lift}
    />
  );
}
