import { lazy, Suspense, useEffect } from 'react';

import { useSignal } from '@/lib/signal';
import { currentRouteKey, navigationRef } from '@/navigation/rootNavigation';

import { openedSheet } from './openSheet';

const sheets = { menu: lazy(() => import('./PostMenu')), share: lazy(() => import('./ShareBtmSheet')) };

/** Mount once, outside the lists, so a sheet outlives the row that opened it. Closes when the route changes. */
export function PostSheets() {
  const sheet = useSignal(openedSheet);
  useEffect(() => {
    const stop = navigationRef.addListener('state', () => {
      const sheet = openedSheet.get();
      // The other sheet can have a note, and asks before it closes.
      if (sheet?.kind === 'menu' && sheet.screen !== currentRouteKey()) openedSheet.set(undefined);
    });
    return () => {
      stop();
      openedSheet.set(undefined);
    };
  }, []);

  if (!sheet) return null;
  const { kind, turn, ...props } = sheet;
  const Content = sheets[kind];
  return (
    <Suspense>
      <Content key={turn} {...props} />
    </Suspense>
  );
}
