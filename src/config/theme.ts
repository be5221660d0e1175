import { buildDefaults } from '@/platform/buildValues';
import { isIoS } from '@/platform/os';

import { buildConfig, getFinalConfig } from './build';
import { readableUnderWhite } from './readable';

const DEFAULT_ACCENT = '#6a1b9a';

/** Primary, secondary and second gradient colour, picked by the first letter of the app's name: "a" first. */
const colorSets = [
  ['#94AB09', '#D4DD9D', '#EAEECE'],
  ['#EB1BA4', '#F7A4DB', '#FBD1ED'],
  ['#9C1BEB', '#D7A4F7', '#EBD1FB'],
  ['#511BEB', '#B9A4F7', '#DCD1FB'],
  ['#1B6EEB', '#A4C5F7', '#D1E2FB'],
  ['#CD8518', '#EBCEA3', '#F5E7D1'],
  ['#F36523', '#F36523', '#FDE0D3'],
  ['#00ADEF', '#99DEF9', '#CCEFFC'],
  ['#8CC644', '#8CC644', '#E8F4DA'],
  ['#044225', '#9BB3A8', '#CDD9D3'],
  ['#A67E4D', '#DBCBB8', '#EDE5DB'],
  ['#B00708', '#E09C9C', '#EFCDCE'],
  ['#7E4184', '#CBB3CE', '#E5D9E6'],
  ['#AD5524', '#DEBBA7', '#EFDDD3'],
  ['#C1558D', '#E6BBD2', '#F3DDE8'],
  ['#3422A8', '#B1BDD6', '#D8DEEB'],
  ['#E3AF0E', '#F4DF9F', '#FCF7E7'],
  ['#2089B2', '#A6D0E0', '#D2E7F0'],
] as const;

function getColorFromColorConfig(key: string) {
  let index = (buildConfig.app_name ?? '').toLowerCase().charCodeAt(0) - 'a'.charCodeAt(0);
  while (index >= colorSets.length) index = Math.floor(index / 2);
  const set = colorSets[index];
  if (!set) return DEFAULT_ACCENT;
  const [primary, secondary, secondaryGradient] = set;
  const colors: Record<string, string> = {
    primary_color: primary,
    secondary_color: secondary,
    primaryGradient_color: primary,
    secondaryGradient_color: secondaryGradient,
    inactiveGradient_color: '#999999',
    header_color: primary,
  };
  return colors[key] ?? DEFAULT_ACCENT;
}

function themeColor(key: string) {
  if (__DEV__) return buildDefaults[key];
  if (isIoS && buildConfig.custom_theme !== 'true') return getColorFromColorConfig(key);
  return getFinalConfig(key);
}

const accent = (key: string, fallback = DEFAULT_ACCENT) => readableUnderWhite(themeColor(key) ?? fallback);

/** The colours of this build's brand. White is readable on an accent, and an accent on white. */
export const themeColors = {
  primary_color: accent('primary_color'),
  secondary_color: accent('secondary_color'),
  primaryGradient_color: accent('primaryGradient_color'),
  secondaryGradient_color: accent('secondaryGradient_color', '#A36EC3'),
  inactiveGradient_color: themeColor('inactiveGradient_color') ?? '#615D5D',
  header_color: accent('header_color', '#000000'),
  splash_background_color: themeColor('splash_background_color') ?? undefined,
};

/** The brand's own secondary colour, however pale. For what carries no text, such as bars of a chart. */
export const tint = themeColor('secondary_color') ?? DEFAULT_ACCENT;
