import type { IconName } from '@/components/icons';
import { themeColors } from '@/config/theme';
import { type Target, target } from '@/navigation/rootNavigation';
import { buildSettings } from '@/platform/buildValues';

export type Tile = {
  label: string;
  /** Gradient, from top to bottom. */
  colors: readonly [string, string];
  icon: IconName;
  /** Replaces the icon if the build provides it. */
  picture?: string;
  opens: Target;
};

const orange = ['#F4511E', '#BF360C'] as const;

/** One tile for each kind of offering. */
export const tiles: Tile[] = [
  { label: 'Locked\nMessage', colors: orange, icon: 'lock-closed', opens: target('SendLockedMessage') },
  { label: 'Channel', colors: ['#1E88E5', '#0D47A1'], icon: 'megaphone', opens: target('AddChannel') },
  { label: 'Group', colors: ['#8E24AA', '#4A148C'], icon: 'people', opens: target('AddGroup') },
  {
    label: 'Webinar & Workshops',
    colors: ['#D81B60', '#880E4F'],
    icon: 'videocam',
    opens: target('AddWhatsAppGroup', { type: 'webinar' }),
  },
  { label: 'Courses', colors: ['#43A047', '#1B5E20'], icon: 'school', opens: target('AddNewCourse') },
  {
    label: 'One to One\nInteraction',
    colors: ['#ff0084', '#33001b'],
    icon: 'chatbubbles',
    opens: target('AddNewPersonalInteraction'),
  },
  {
    label: 'Telegram\nPaid Channel',
    colors: ['#3949AB', '#1A237E'],
    icon: 'paper-plane',
    opens: target('AddWhatsAppGroup', { type: 'telegram_channel' }),
  },
  {
    label: 'Telegram\nPaid Group',
    colors: ['#5E35B1', '#311B92'],
    icon: 'paper-plane',
    opens: target('AddWhatsAppGroup', { type: 'telegram_group' }),
  },
  {
    label: 'External Products',
    colors: [themeColors.primaryGradient_color, themeColors.secondaryGradient_color],
    icon: 'videocam',
    opens: target('AddExternalProducts'),
  },
  {
    label: 'Free Lead Generation',
    colors: orange,
    icon: 'magnet',
    picture: buildSettings.freeProductPictureUrl,
    opens: target('FreeProduct'),
  },
  { label: 'Feed', colors: ['#35B092', '#168672'], icon: 'newspaper', opens: target('AddFeed') },
];
