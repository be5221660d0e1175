import type { AutomationGroupRecord } from '@/api/account/automationGroups';
import type { IconName } from '@/components/icons';
import { palette } from '@/config/palette';

type Messenger = { name: string; icon: IconName; color: string };

const whatsApp: Messenger = { name: 'WhatsApp', icon: 'logo-whatsapp', color: palette.whatsApp };
const telegram: Messenger = { name: 'Telegram', icon: 'paper-plane', color: palette.telegram };

type Group = Pick<AutomationGroupRecord, 'c_type' | 'c_g_s_flag'>;

export const isWhatsApp = ({ c_type }: Group) => c_type === 'whatsapp_group';

export const messengerOf = (group: Group) => (isWhatsApp(group) ? whatsApp : telegram);

export function kindBadge(group: Group): Messenger {
  if (isWhatsApp(group)) return { ...whatsApp, name: 'WhatsApp Group' };
  if (group.c_g_s_flag) return { name: 'Excel Sheet', icon: 'grid', color: palette.offerGreen };
  return { ...telegram, name: group.c_type === 'telegram_group' ? 'Telegram Group' : 'Telegram Channel' };
}
