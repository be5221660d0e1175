import { type ReactElement, Suspense, useEffect } from 'react';

import { Button } from '@/components/buttons/Button';
import { DeadEnd } from '@/components/DeadEnd';
import { ErrorBoundary, restartWithoutCache } from '@/components/ErrorBoundary';
import { LeaveGuard } from '@/components/forms/LeaveGuard';
import { Loader } from '@/components/query/Loader';
import { ScreenQueries } from '@/components/query/ScreenQueries';
import { endWaitForFirstPost } from '@/platform/firstPost';

/** The routes rendered before the first post shows. */
const START = ['Home', 'Feed'];

const failed = (
  <DeadEnd text="This page can't be shown. It may help to restart the app.">
    <Button label="Restart" onPress={restartWithoutCache} quiet />
  </DeadEnd>
);

function Layout({ isStart, children }: { isStart: boolean; children: ReactElement }) {
  useEffect(() => {
    if (!isStart) endWaitForFirstPost();
  }, [isStart]);
  return (
    <ErrorBoundary fallback={failed}>
      <Suspense fallback={<Loader />}>
        <LeaveGuard>
          <ScreenQueries>{children}</ScreenQueries>
        </LeaveGuard>
      </Suspense>
    </ErrorBoundary>
  );
}

/** Wraps every screen in an error boundary, Suspense for lazy loading, the unsaved edits' guard and a query client. */
export const screenLayout = ({ route, children }: { route: { name: string }; children: ReactElement }) => (
  <Layout isStart={START.includes(route.name)}>{children}</Layout>
);
