import type { ScreenProps } from '@/navigation/params';

import { NewAutomation } from './AutomationEditors';
import { NewWebinar } from './WebinarEditors';

export default function AddWhatsAppGroup({ route: { params } }: ScreenProps<'AddWhatsAppGroup'>) {
  const type = params?.type ?? 'whatsapp_group';
  return type === 'webinar' ? <NewWebinar /> : <NewAutomation key={type} type={type} />;
}
