import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { Keyboard } from 'react-native';

/** A sheet lies over every screen, so it closes when its own is covered. */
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
