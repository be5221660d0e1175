import type { ScreenProps } from '@/navigation/params';

import { ExternalComposer } from './ExternalComposer';

export default function AddExternalProducts({ route: { params } }: ScreenProps<'AddExternalProducts'>) {
  return <ExternalComposer noun="External product" hasDescription={false} item={params?.item} />;
}
