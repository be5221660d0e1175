import { lazy, Suspense } from 'react';

import { useSignal } from '@/lib/signal';

import { cropping } from './cropping';

const CropPage = lazy(() => import('./CropPage'));

/** Mount once, above the screens. Only browsers need it: phones crop in the native picker. */
export function CropHost() {
  const question = useSignal(cropping);
  return <Suspense>{question && <CropPage key={question.picture.uri} {...question} />}</Suspense>;
}
