import { type ReactElement, Suspense } from 'react';

import { Button } from '@/components/Button';
import { Loader } from '@/components/Loader';
import { restartApp } from '@/platform/restart';

import { DeadEnd } from './DeadEnd';
import { ErrorBoundary } from './ErrorBoundary';

const failed = (
  <DeadEnd text="This page can't be shown. It may help to restart the app.">
    <Button label="Restart" onPress={restartApp} quiet />
  </DeadEnd>
);

/** Around every screen: it loads when it first opens, and one that fails takes no other with it. */
export const screenLayout = ({ children }: { children: ReactElement }) => (
  <ErrorBoundary fallback={failed}>
    <Suspense fallback={<Loader />}>{children}</Suspense>
  </ErrorBoundary>
);
