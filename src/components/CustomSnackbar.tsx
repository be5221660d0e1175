import { Snackbar } from 'react-native-paper';

export type SnackBarProps = { show: boolean; text: string };

type Props = {
  snackBarProps: SnackBarProps;
  setSnackBarProps: (props: SnackBarProps) => void;
  /** In milliseconds. */
  duration?: number;
};

/** A short message at the foot of the screen. */
export const CustomSnackbar = ({ snackBarProps: { show, text }, setSnackBarProps, duration = 3000 }: Props) => (
  <Snackbar
    key={text}
    visible={show}
    duration={duration}
    onDismiss={() => setSnackBarProps({ show: false, text: '' })}
    action={{ label: 'OK' }}
  >
    {text}
  </Snackbar>
);
