import { useEffectEvent, useLayoutEffect } from 'react';

import { onBackKey } from '@/platform/backKey';

/** While `active`, the hardware back button calls `onBack` instead of navigating. */
export function useBackKey(active: boolean, onBack: () => void) {
  const handle = useEffectEvent(() => {
    onBack();
    return true;
  });
  // Back can be pressed as soon as the screen shows.
  useLayoutEffect(() => (active ? onBackKey(() => handle()) : undefined), [active]);
}
