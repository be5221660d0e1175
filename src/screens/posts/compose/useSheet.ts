import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { Keyboard } from 'react-native';

/** Open state of a sheet. Sheets render above all screens, so it closes when its screen loses focus. */
export function useSheet() {
  const isFocused = useIsFocused();
  const [visible, setVisible] = useState(false);
  if (visible && !isFocused) setVisible(false);
  return {
    visible,
    open() {
      Keyboard.dismiss();
      setVisible(true);
    },
    close: () => setVisible(false),
  };
}
