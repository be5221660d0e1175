import type { ServiceKind, ServiceRecord } from '@/api/account/services';
import type { IconName } from '@/components/icons';
import { palette } from '@/config/palette';
import { rupees } from '@/features/selling/prices';

/** `label` names a service; `medium` says where a booking of it takes place. */
type Kind = { icon: IconName; color: string; label: string; medium: string };

export const kinds: Record<ServiceKind, Kind> = {
  video_call: { icon: 'videocam', color: palette.blue, label: 'Video Call', medium: 'Google Meet' },
  audio_call: { icon: 'call', color: palette.darkOrchid, label: 'Phone Call', medium: 'On Call' },
  text_query: { icon: 'document-text', color: palette.deepOrange, label: 'Text Query', medium: 'Chat' },
  whatsapp_chat: { icon: 'logo-whatsapp', color: palette.offerGreen, label: 'WhatsApp chat', medium: 'Whatsapp' },
};

/** Undefined for a kind that the app doesn't know. */
export const kindOf = (type: ServiceKind | undefined) => (type && Object.hasOwn(kinds, type) ? kinds[type] : undefined);

/** The backend sends true or 1. */
export const isOn = (flag: unknown) => flag === true || flag === 1;

export const statusText = (isActive: ServiceRecord['is_active']) => (isOn(isActive) ? 'Active' : 'InActive');

export const priceText = (amount: number | undefined) => (amount === undefined ? '' : rupees(amount));

/** Dropdown options from "1" to `last`. */
export const countOptions = (last: number) =>
  Array.from({ length: last }, (_, index) => ({ value: `${index + 1}`, label: `${index + 1}` }));
