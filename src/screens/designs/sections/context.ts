import { createContext, type ReactNode, use } from 'react';
import type { SharedValue } from 'react-native-reanimated';

import { carriesWhite } from '@/config/readable';

import type { Color, Colors, Hex, Page, Section } from '../design';

/** What the frame provides to a page. */
export type Host = {
  colors: Colors;
  render: (sections: Section[]) => ReactNode;
  open: (page: string, item?: string, design?: string) => void;
  back: () => void;
};

type Sample = Host & {
  enters: Page['enters'];
  /** Runs from 0 to 1 once, when the page opens. */
  entrance: SharedValue<number>;
  /** Kept by the page, so that likes survive a change of tab. */
  liked: string[];
  toggleLike: (id: string) => void;
};

export const SampleContext = createContext<Sample | undefined>(undefined);

export const useSample = () => use(SampleContext)!;

/** Whether the nearest background is dark. */
export const OnDark = createContext(false);

export const isDark = (color: string) => carriesWhite(color.slice(0, 7));

const CYCLE: Hex[] = [
  ...(['#ffb454', '#6fd3c1', '#ff9aa8', '#9db7ff', '#d3a8ff', '#a5dd72'] as const),
  ...(['#ffd95e', '#72cdf4', '#ffa982', '#f5a3dd', '#8fe0a8', '#c3bfff'] as const),
];

const onDark = { ink: '#ffffff', soft: '#ffffffd9', faint: '#ffffff33' };
const onLight = { ink: '#14141a', soft: '#14141ab8', faint: '#14141a1f' };

/** The design's colours, and the text and line colours for the nearest background. */
export function usePaint() {
  const { colors } = useSample();
  const isOnDark = use(OnDark);
  const { cycle = CYCLE } = colors;
  return {
    ...(isOnDark ? onDark : onLight),
    isOnDark,
    paint: (color: Color) => (color.startsWith('#') ? color : colors[color as 'page']) as Hex,
    cycled: (index: number) => cycle[index % cycle.length]!,
  };
}
