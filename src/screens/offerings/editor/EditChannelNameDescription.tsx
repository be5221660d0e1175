import type { ScreenProps } from '@/navigation/params';

import { channelKind } from './chatKinds';
import { NameEditor } from './NameEditor';

export default function EditChannelNameDescription({ route: { params } }: ScreenProps<'EditChannelNameDescription'>) {
  return <NameEditor kind={channelKind} chat={params?.channelObj} />;
}
