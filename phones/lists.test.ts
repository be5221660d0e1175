import type { LegendListRef } from '@legendapp/list/react-native';
import { NavigationContext } from '@react-navigation/native';
import { act, render } from '@testing-library/react-native';
import { createElement, createRef } from 'react';
import { View } from 'react-native';

import { VirtualList } from '@/components/lists/VirtualList';

import { pause } from './native/away';
import { nextFrame } from './native/frame';
import { placeOf, viewsOf } from './native/layout';

const { default: ScrollView } = jest.requireActual('react-native/Libraries/Components/ScrollView/ScrollView');

const ROW = 100;
const HEADER = 100;
const SCREEN = 800;
const data = Array.from({ length: 1000 }, (_, index) => ({ id: `${index}` }));
const END = HEADER + data.length * ROW - SCREEN;

/** Lets the phone draw until nothing moves any more. */
async function settle() {
  for (let idle = 0; idle < 5;) {
    await act(() => pause(10));
    await act(async () => void (idle = nextFrame() ? 0 : idle + 1));
  }
}

/** Where the rows are on the screen. */
const rowsOnScreen = () =>
  new Map(
    viewsOf(({ props }) => /^\d+$/.test(props.testID))
      .map((view) => [view.props.testID as string, placeOf(view).y] as const)
      .filter(([, y]) => y > -ROW && y < SCREEN),
  );

test.each<[string, number, number, { movesBy?: number; isCovered?: true; isEmptied?: true }?]>([
  ['when more is above', 5000, 250],
  ['when less is above', 5000, 0],
  ['unless the header is in view, which pushes the rows down', 0, 250, { movesBy: 150 }],
  ['at the end, where the system moves a shorter list back', END, 40],
  ['close to the end, where the system does so in part', END - 10, 40],
  ['under another screen', 5000, 250, { isCovered: true }],
  ['unless its row goes too, as with a filter', 5000, 4, { isEmptied: true }],
])('What one reads stays in place %s', async (_place, offset, height, { movesBy = 0, isCovered, isEmptied } = {}) => {
  const ref = createRef<LegendListRef>();
  const listOf = (rows: typeof data, headerHeight: number) =>
    createElement(VirtualList<{ id: string }>, {
      ref,
      data: rows,
      style: { height: SCREEN },
      keyExtractor: ({ id }) => id,
      getFixedItemSize: () => ROW,
      renderItem: ({ item }) => createElement(View, { testID: item.id, style: { height: ROW } }),
      ListHeaderComponent: createElement(View, { style: { height: headerHeight } }),
    });
  const value = { isFocused: () => !isCovered } as never;
  const page = (...list: Parameters<typeof listOf>) =>
    createElement(
      'RNSScreenStack',
      {},
      createElement('RNSScreen', {}, createElement(NavigationContext, { value }, listOf(...list))),
      isCovered && createElement('RNSScreen'),
    );
  const { rerender } = await render(page(data, HEADER));
  await settle();
  await act(() => ref.current!.scrollToOffset({ offset, animated: false }));
  await settle();

  const before = rowsOnScreen();
  expect(before.size).toBeGreaterThan(6);
  await rerender(page(isEmptied ? [] : data, height));
  await settle();
  const after = rowsOnScreen();
  if (isEmptied) return expect(ref.current!.getState().scroll).toBe(0);
  const moves = Array.from(before).flatMap(([id, y]) => (after.has(id) ? [after.get(id)! - y] : []));
  expect(new Set(moves)).toEqual(new Set([movesBy]));
});

test('Rows that scroll sideways leave a press on the clock of an iPhone to the page', async () => {
  const row = createElement(ScrollView, { horizontal: true });
  const { root } = await render(createElement(ScrollView, {}, row));
  const lists = root!.queryAll(({ props }) => 'scrollsToTop' in props, { includeSelf: true });
  expect(lists.map(({ props }) => props.scrollsToTop)).toEqual([true, false]);
});
