import { LegendList, type LegendListProps, type LegendListRef } from '@legendapp/list/react-native';
import type { Ref } from 'react';

/**
 * Omits the keyboard props: the browser's `LegendList` would pass them to a DOM element, which React logs as an error
 * (@legendapp/list 3.7.2).
 */
export function VirtualList<Row>(props: LegendListProps<Row> & { ref?: Ref<LegendListRef> }) {
  const { keyboardDismissMode, keyboardShouldPersistTaps, ...list } = props;
  return <LegendList {...list} />;
}
