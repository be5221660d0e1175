import { Snackbar } from 'react-native-paper';

export type SnackBarProps = { show: boolean; text: string };

type Props = {
  snackBarProps: SnackBarProps;
  setSnackBarProps: (props: SnackBarProps) => void;
  /** In milliseconds. */
  duration?: number;
  /** Offset from the bottom of the screen. */
  lift?: number;
};

/** A short message at the bottom of the screen. */
export const CustomSnackbar = ({
  snackBarProps: { show, text },
  setSnackBarProps,
  duration = 3000,
  lift = 0,
}: Props) => (
  <Snackbar
    key={text}
    visible={show}
    duration={duration}
    onDismiss={() => setSnackBarProps({ show: false, text: '' })}
    wrapperStyle={{ bottom: lift }}
    action={{ label: 'OK' }}
  >
    {text}
  </Snackbar>
);
