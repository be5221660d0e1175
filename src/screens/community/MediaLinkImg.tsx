import Ionicons from '@expo/vector-icons/Ionicons';

import type { IconName } from '@/components/icons';
import { palette } from '@/config/palette';

const LOOKS = new Map<string, { name: IconName; color: string }>([
  ['facebook', { name: 'logo-facebook', color: '#1877F2' }],
  ['instagram', { name: 'logo-instagram', color: '#D62976' }],
  ['twitter', { name: 'logo-twitter', color: '#1D9BF0' }],
  ['youtube', { name: 'logo-youtube', color: '#E62117' }],
  ['whatsapp', { name: 'logo-whatsapp', color: palette.whatsApp }],
  ['telegram', { name: 'paper-plane', color: palette.telegram }],
]);

/** The icon of a social link's platform; a globe for any other link. */
export const MediaLinkImg = ({ type }: { type: string }) => (
  <Ionicons size={24} {...(LOOKS.get(type) ?? { name: 'globe-outline', color: palette.grayLight })} />
);
