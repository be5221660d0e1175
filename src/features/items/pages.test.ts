import { shownRows, untilEmptyPage, untilShortPage, untilTotal, withoutRow } from './pages';

const rowsOf = (ids: string) => [...ids].map((_id) => ({ _id }));
const page = (ids: string, next: number, total?: number) => ({ rows: rowsOf(ids), next, total });

test.each([
  ['more in total', untilTotal, page('ab', 2, 3), 2, true],
  ['all loaded', untilTotal, page('c', 4, 3), 3, false],
  ['no total', untilTotal, page('ab', 2), 2, false],
  ['a total that is too high', untilTotal, page('', 4, 9), 2, false],
  ['a full page', untilShortPage, page('ab', 2), 2, true],
  ['a short page', untilShortPage, page('c', 4), 3, false],
  ['a short page in the listing', untilEmptyPage, page('c', 4), 3, true],
  ['an empty page', untilEmptyPage, page('', 6), 3, false],
])('paging after %s', (_name, hasMore, last, loaded, expected) => expect(hasMore(last, loaded)).toBe(expected));

test('a deleted row lowers the offset and the total, unless a refetch has dropped it already', () => {
  const pages = [page('ab', 2, 5), page('cd', 4, 5)];
  expect(withoutRow(pages, 'a')).toEqual([page('b', 1, 4), page('cd', 3, 4)]);
  expect(withoutRow(pages, 'x')).toBe(pages);
});

test('hidden and repeated rows are dropped', () => expect(shownRows(rowsOf('abbc'), ['c'])).toEqual(rowsOf('ab')));
