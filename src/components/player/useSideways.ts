import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';

import { isIoS } from '@/platform/os';
import { showSideways, showUpright } from '@/platform/screen';

/** Shows the screen in landscape, without the status bar. */
export function useSideways(isSideways: boolean) {
  const navigation = useNavigation();
  useFocusEffect(useCallback(() => (isSideways ? showSideways() : showUpright()), [isSideways]));
  // On iPhones only the screens decide on the status bar (see `RouteStack`).
  useEffect(() => {
    if (isIoS) navigation.setOptions({ statusBarHidden: isSideways });
  }, [isSideways, navigation]);
}
