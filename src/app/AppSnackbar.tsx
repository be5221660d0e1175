import { CustomSnackbar } from '@/components/messages/CustomSnackbar';
import { useHideOnLeave } from '@/components/messages/useHideOnLeave';
import { useSignal } from '@/lib/signal';
import { dismissSnackbar, hideSnackbar, snackbarLift, snackbarMessage } from '@/state/snackbar';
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
      // The same text again is a new message, with a time of its own.
      key={message?.id}
      snackBarProps={{ show: showSnackBar, text: snackBarText }}
      setSnackBarProps={dismissSnackbar}
      duration={message?.action ? 7000 : 3500}
      action={message?.action}
      lift={lift}
    />
  );
}
