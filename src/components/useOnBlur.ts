import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent } from 'react';

/** Calls `onBlur` when the screen loses focus. Does nothing outside a screen, for example in a sheet. */
export function useOnBlur(onBlur: () => void) {
  const navigation = use(NavigationContext);
  const handle = useEffectEvent(onBlur);
  useEffect(() => navigation?.addListener('blur', () => handle()), [navigation]);
}
