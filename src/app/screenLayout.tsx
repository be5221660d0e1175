import { type ReactElement, Suspense, useEffect } from 'react';

import { Button } from '@/components/buttons/Button';
import { Loader } from '@/components/query/Loader';
import { endWaitForFirstPost } from '@/platform/firstPost';
import { restartApp } from '@/platform/restart';

import { DeadEnd } from './DeadEnd';
import { ErrorBoundary } from './ErrorBoundary';

/** The routes rendered before the first post shows. */
const START = ['Home', 'Feed'];

const failed = (
  <DeadEnd text="This page can't be shown. It may help to restart the app.">
    <Button label="Restart" onPress={restartApp} quiet />
  </DeadEnd>
);

function Layout({ isStart, children }: { isStart: boolean; children: ReactElement }) {
  useEffect(() => {
    if (!isStart) endWaitForFirstPost();
  }, [isStart]);
  return (
    <ErrorBoundary fallback={failed}>
      <Suspense fallback={<Loader />}>{children}</Suspense>
    </ErrorBoundary>
  );
}

/** Wraps every screen in Suspense for lazy loading, and in an error boundary of its own. */
export const screenLayout = ({ route, children }: { route: { name: string }; children: ReactElement }) => (
  <Layout isStart={START.includes(route.name)}>{children}</Layout>
);
