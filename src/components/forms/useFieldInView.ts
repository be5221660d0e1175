import { type RefObject, useRef } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, ViewInstance } from 'react-native';

import { focusedInput } from '@/platform/focusedInput';

const GAP = 8;

type Scroll = { scrollTo: (place: { y: number; animated: boolean }) => void };

/**
 * Keeps the focused field of a scroll view in view when it shrinks, which iOS doesn't do when the keyboard opens. The
 * scroll view has a single child, `content`.
 */
export function useFieldInView(scroll: RefObject<Scroll | null>, content: RefObject<ViewInstance | null>) {
  const seen = useRef({ top: 0, height: 0, end: 0 });

  function showField() {
    if (!content.current) return;
    focusedInput()?.measureLayout(content.current, (_left, top, _width, height) => {
      const hidden = Math.min(top + height + GAP, seen.current.end) - (seen.current.top + seen.current.height);
      if (hidden > 0) scroll.current?.scrollTo({ y: seen.current.top + hidden, animated: false });
    });
  }

  return {
    onLayout({ nativeEvent }: LayoutChangeEvent) {
      const { height } = nativeEvent.layout;
      const isSmaller = height < seen.current.height;
      seen.current.height = height;
      if (isSmaller) showField();
    },
    onScroll({ nativeEvent }: { nativeEvent: Pick<NativeScrollEvent, 'contentOffset'> }) {
      seen.current.top = nativeEvent.contentOffset.y;
    },
    onContentLayout({ nativeEvent }: LayoutChangeEvent) {
      seen.current.end = nativeEvent.layout.height;
    },
  };
}
