import type { ScreenProps } from '@/navigation/params';

import { ExternalComposer } from './ExternalComposer';

export default function AddExclusiveContent({ route: { params } }: ScreenProps<'AddExclusiveContent'>) {
  return <ExternalComposer noun="Exclusive Content" hasDescription item={params?.item} />;
}
