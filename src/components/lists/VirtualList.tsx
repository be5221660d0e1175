import {
  LegendList,
  type LegendListMetrics,
  type LegendListProps,
  type LegendListRef,
} from '@legendapp/list/react-native';
import { NavigationContext } from '@react-navigation/native';
import { type Ref, use, useImperativeHandle, useRef } from 'react';

type Props<Row> = Omit<LegendListProps<Row>, 'onMetricsChange'> & { ref?: Ref<LegendListRef> };

/**
 * `LegendList`. Import it from here: on phones, the rows in view would jump when the header above them changes its
 * height (@legendapp/list 3.7.2, #515), and the browser's version needs a wrapper.
 */
export function VirtualList<Row>({ ref, ...list }: Props<Row>) {
  const own = useRef<LegendListRef>(null);
  const header = useRef<number>(undefined);
  const navigation = use(NavigationContext);
  useImperativeHandle(ref, () => own.current!, []);

  function keepPlace({ headerSize }: LegendListMetrics) {
    const added = headerSize - (header.current ?? headerSize);
    header.current = headerSize;
    if (!own.current || !added) return;
    const { scroll, scrollLength, contentLength } = own.current.getState();
    if (scroll <= headerSize - added) return;
    // Android ignores the anchor of a covered list.
    if (navigation?.isFocused() === false) {
      void own.current.scrollToOffset({ offset: scroll + added, animated: false });
      return;
    }
    // The system moves a list that got shorter back to its new end, also if rows went too, as with a filter.
    const end = contentLength - scrollLength;
    const moved = Math.min(scroll + added, end) - Math.min(scroll, end);
    own.current.setVisibleContentAnchorOffset((offset) => offset + moved);
  }

  return <LegendList {...list} ref={own} onMetricsChange={keepPlace} />;
}
