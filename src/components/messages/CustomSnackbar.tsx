import { useEffect } from 'react';
import { Snackbar } from 'react-native-paper';

import { announceOnIoS } from '@/platform/screenReader';
import type { SnackbarAction } from '@/state/snackbar';

import { PaperTheme } from '../paper';

type SnackBarProps = { show: boolean; text: string };

type Props = {
  snackBarProps: SnackBarProps;
  setSnackBarProps: (props: SnackBarProps) => void;
  /** In milliseconds. */
  duration?: number;
  /** Offset from the bottom of the screen. */
  lift?: number;
  action?: SnackbarAction;
};

/** A short message at the bottom of the screen. */
export function CustomSnackbar({
  snackBarProps: { show, text },
  setSnackBarProps,
  duration = 3000,
  lift = 0,
  action,
}: Props) {
  useEffect(() => {
    if (show) announceOnIoS(text);
  }, [show, text]);
  return (
    <PaperTheme>
      <Snackbar
        key={text}
        visible={show}
        duration={duration}
        onDismiss={() => setSnackBarProps({ show: false, text: '' })}
        wrapperStyle={{ bottom: lift }}
        action={action ?? { label: 'OK' }}
        testID="snackbar"
      >
        {text}
      </Snackbar>
    </PaperTheme>
  );
}
