import type { LegendListRef } from '@legendapp/list/react-native';
import { NavigationContext } from '@react-navigation/native';
import { act, render } from '@testing-library/react-native';
import { createElement, createRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { VirtualList } from '@/components/lists/VirtualList';

import { layoutOf } from './native/layout';

const { default: ScrollView } = jest.requireActual('react-native/Libraries/Components/ScrollView/ScrollView');

const ROW = 100;
const HEADER = 100;
const data = Array.from({ length: 1000 }, (_, index) => ({ id: `${index}` }));
const screen = layoutOf({ onScroll() {} });
const END = HEADER + data.length * ROW - screen.height;

type Moved = { anchor?: number; scroll?: number; isCovered?: true; isEmptied?: true };

test.each<[string, number, number, Moved]>([
  ['when more is above', 5000, 250, { anchor: 150 }],
  ['when less is above', 5000, 0, { anchor: -100 }],
  ['at the top, where the header is in view', 0, 250, {}],
  ['at the end, where the system moves a shorter list back', END, 40, {}],
  ['close to the end, where the system does so in part', END - 10, 40, { anchor: -10 }],
  ['under another screen', 5000, 250, { scroll: 150, isCovered: true }],
  ['unless its row goes too, as with a filter', 5000, 4, { isEmptied: true }],
])('What one reads stays in place %s', async (_place, y, height, { anchor = 0, scroll = 0, isCovered, isEmptied }) => {
  const ref = createRef<LegendListRef>();
  const listOf = (rows: typeof data) =>
    createElement(VirtualList<{ id: string }>, {
      ref,
      data: rows,
      keyExtractor: ({ id }) => id,
      getFixedItemSize: () => ROW,
      renderItem: () => createElement(View),
      ListHeaderComponent: createElement(View, { testID: 'header' }),
    });
  const value = { isFocused: () => !isCovered } as never;
  const page = (rows: typeof data) => createElement(NavigationContext, { value }, listOf(rows));
  const { root, getByTestId, rerender } = await render(page(data));
  const send = (view: typeof root, name: string, event: object) =>
    act(async () => view!.props[name]({ nativeEvent: event, persist() {} }));
  await send(root, 'onLayout', { layout: screen });
  await act(() => new Promise(requestAnimationFrame));
  await send(root, 'onScroll', { contentOffset: { x: 0, y }, contentSize: screen, layoutMeasurement: screen });

  /** The system scrolls by as much as the list's first view moves, which is far below the rows. */
  const anchorAt = () =>
    root!.queryAll(({ props }) => StyleSheet.flatten(props.style)?.top > 1e6)[0]!.props.style.top as number;
  const before = anchorAt();
  if (isEmptied) await rerender(page([]));
  await send(getByTestId('header').parent, 'onLayout', { layout: { ...screen, height } });
  expect({ anchor: anchorAt() - before, scroll: ref.current!.getState().scroll - y }).toEqual({ anchor, scroll });
});

test('Rows that scroll sideways leave a press on the clock of an iPhone to the page', async () => {
  const row = createElement(ScrollView, { horizontal: true });
  const { root } = await render(createElement(ScrollView, {}, row));
  const lists = root!.queryAll(({ props }) => 'scrollsToTop' in props, { includeSelf: true });
  expect(lists.map(({ props }) => props.scrollsToTop)).toEqual([true, false]);
});
