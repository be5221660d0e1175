import type { ScreenProps } from '@/navigation/params';

import { groupKind } from './chatKinds';
import { NameEditor } from './NameEditor';

export default function EditGroupNameDescription({ route: { params } }: ScreenProps<'EditGroupNameDescription'>) {
  return <NameEditor kind={groupKind} chat={params?.channelObj} />;
}
