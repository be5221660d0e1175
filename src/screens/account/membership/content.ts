import { getFinalConfig } from '@/config/build';
import { buildSettings } from '@/platform/buildValues';

export type Benefit = { text: string; icon?: string; width?: number; height?: number };

type Content = { club: string; access?: string; badge?: string; tier?: string; divider?: string; benefits?: Benefit[] };

/** The brand's `membership` value. Undefined if the build has none. */
export function membershipContent() {
  const value = getFinalConfig('membership') as unknown as Partial<Content> | null | undefined;
  return value?.club ? (value as Content) : undefined;
}

/** A URL that starts with "/" is on the backend. */
export const pictureUrl = (url?: string) =>
  url?.startsWith('/') ? buildSettings.apiUrl.replace(/\/$/, '') + url : url;
