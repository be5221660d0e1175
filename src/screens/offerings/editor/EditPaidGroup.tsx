import type { ScreenProps } from '@/navigation/params';

import { PaidChatEditor } from './ChatEditors';
import { groupKind } from './chatKinds';

export default function EditPaidGroup({ route: { params } }: ScreenProps<'EditPaidGroup'>) {
  return <PaidChatEditor kind={groupKind} channelID={params?.channelID} />;
}
