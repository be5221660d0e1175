import type { ScreenProps } from '@/navigation/params';

import { PaidChatEditor } from './ChatEditors';
import { channelKind } from './chatKinds';

export default function EditPaidChannel({ route: { params } }: ScreenProps<'EditPaidChannel'>) {
  return <PaidChatEditor kind={channelKind} channelID={params?.channelID} />;
}
