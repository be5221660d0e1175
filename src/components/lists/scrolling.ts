import type { LegendListRef } from '@legendapp/list/react-native';
import { createContext, type RefObject, use } from 'react';

/** The `LongList` around a row. */
export const ListContext = createContext<RefObject<LegendListRef | null>>({ current: null });

/**
 * Returns a function to call when a press makes a row longer. The row then grows downwards, also if it starts above the
 * screen: the list would keep the next row in place (@legendapp/list 3.7.2).
 */
export function useGrowDown() {
  const list = use(ListContext);
  return () => {
    // At the top, new rows are to come into view.
    if (!list.current?.getState().isAtStart) list.current?.anchorVisibleContent();
  };
}

/** Scrolls by index: by offset, the list stops short of the top if it measures rows on the way (@legendapp/list 3.7.2). */
export const scrollToTop = (list: LegendListRef) => list.scrollToIndex({ index: 0, viewOffset: Infinity });
