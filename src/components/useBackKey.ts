import { useEffect, useEffectEvent } from 'react';

import { onBackKey } from '@/platform/backKey';

/** While active, the back key does this and nothing else. */
export function useBackKey(active: boolean, onBack: () => void) {
  const handle = useEffectEvent(() => {
    onBack();
    return true;
  });
  useEffect(() => (active ? onBackKey(() => handle()) : undefined), [active]);
}
