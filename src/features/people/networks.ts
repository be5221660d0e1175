import type { IconName } from '@/components/icons';
import { palette } from '@/config/palette';

type Look = { icon: IconName; label: string; color: string };

const looks = {
  facebook: { icon: 'logo-facebook', label: 'Facebook', color: '#1877F2' },
  instagram: { icon: 'logo-instagram', label: 'Instagram', color: '#E4405F' },
  twitter: { icon: 'logo-twitter', label: 'Twitter', color: '#1DA1F2' },
  youtube: { icon: 'logo-youtube', label: 'YouTube', color: '#FF0000' },
  whatsapp: { icon: 'logo-whatsapp', label: 'WhatsApp', color: '#25D366' },
  telegram: { icon: 'paper-plane', label: 'Telegram', color: '#0088CC' },
  linkedIn: { icon: 'logo-linkedin', label: 'LinkedIn', color: '#0A66C2' },
} satisfies Record<string, Look>;

export type NetworkName = keyof typeof looks;

const website: Look = { icon: 'globe-outline', label: 'Website', color: palette.grayLight };

/** How a link type is displayed, keyed by the record's names. Unknown types display as a website. */
export const lookOf = (type: string): Look => (Object.hasOwn(looks, type) ? looks[type as NetworkName] : website);
