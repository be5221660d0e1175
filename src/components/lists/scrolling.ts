import type { LegendListRef } from '@legendapp/list/react-native';
import { createContext, type RefObject, use, useRef } from 'react';
import type { LayoutChangeEvent } from 'react-native';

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

/**
 * Scrolls by index: by offset, the list stops short of the top if it measures rows on the way. Without rows, it would wait
 * 0.8 seconds for one (@legendapp/list 3.7.2).
 */
export const scrollToTop = (list: LegendListRef) =>
  list.getState().data.length
    ? list.scrollToIndex({ index: 0, viewOffset: Infinity })
    : list.scrollToOffset({ offset: 0, animated: true });

/** Props for a list. The row stays in view when the keyboard makes the list shorter, until the member scrolls away. */
export function useRowInView(list: RefObject<LegendListRef | null>, key: string | undefined) {
  const height = useRef(0);
  const leftRow = useRef<string>(undefined);
  return {
    onUserScroll: () => void (leftRow.current = key),
    onLayout({ nativeEvent: { layout } }: LayoutChangeEvent) {
      const isShorter = layout.height < height.current;
      height.current = layout.height;
      if (!isShorter) leftRow.current = undefined;
      if (!isShorter || !key || key === leftRow.current) return;
      const index = list.current?.getState().indexByKey(key);
      if (index !== undefined) void list.current?.scrollIndexIntoView({ index, animated: false });
    },
  };
}
