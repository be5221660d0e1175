import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { View, type ViewProps } from 'react-native';

import { snackbarLift } from '@/state/snackbar';

/** Wraps a bottom bar, such as a text input, that the snackbar must not cover. */
export function BelowSnackbar(props: ViewProps) {
  const isFocused = useIsFocused();
  const [height, setHeight] = useState(0);
  useEffect(() => {
    if (!isFocused) return;
    snackbarLift.set(height);
    return () => snackbarLift.set(0);
  }, [isFocused, height]);
  return <View {...props} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)} />;
}
