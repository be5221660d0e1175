import { NavigationContext } from '@react-navigation/native';
import { use, useCallback, useSyncExternalStore } from 'react';

/** False while another screen covers the caller's. Always true outside a screen, for example in a sheet. */
export function useIsInFront() {
  const navigation = use(NavigationContext);
  const subscribe = useCallback(
    (notify: () => void) => {
      const stops = [navigation?.addListener('focus', notify), navigation?.addListener('blur', notify)];
      return () => stops.forEach((stop) => stop?.());
    },
    [navigation],
  );
  return useSyncExternalStore(subscribe, () => navigation?.isFocused() ?? true);
}
