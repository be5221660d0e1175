import { lazy, Suspense } from 'react';

import { useSignal } from '@/lib/signal';

import { cropping } from './cropping';

const CropPage = lazy(() => import('./CropPage'));

/** Stands once, above the screens; phones cut pictures while they are picked. */
export function CropHost() {
  const question = useSignal(cropping);
  return <Suspense>{question && <CropPage key={question.picture.uri} {...question} />}</Suspense>;
}
