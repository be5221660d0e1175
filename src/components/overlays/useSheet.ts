import { useState } from 'react';
import { Keyboard } from 'react-native';

import { useOnBlur } from '../useOnBlur';

/** Open state for a sheet or dialog. It renders above every screen, so it closes when its own screen loses focus. */
export function useSheet() {
  const [visible, setVisible] = useState(false);
  const close = () => setVisible(false);
  useOnBlur(close);
  return {
    visible,
    open() {
      Keyboard.dismiss();
      setVisible(true);
    },
    close,
  };
}
