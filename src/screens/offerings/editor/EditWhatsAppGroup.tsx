import type { ScreenProps } from '@/navigation/params';

import { AutomationEditor } from './AutomationEditors';
import { NothingToEdit } from './NothingToEdit';
import { WebinarEditor } from './WebinarEditors';

export default function EditWhatsAppGroup({ route: { params } }: ScreenProps<'EditWhatsAppGroup'>) {
  if (!params?.channelData) return <NothingToEdit title="Edit" />;
  const { type, channelData: record } = params;
  if (type === 'webinar') return <WebinarEditor key={record.id ?? record._id} record={record} />;
  return <AutomationEditor key={record._id} record={record} type={type} />;
}
