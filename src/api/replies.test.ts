import { replaceEqualDeep } from '@tanstack/react-query';

import { byRowCount, nextOffset } from './paging';
import { dropNulls } from './replies';

const cleaned = <T>(value: T) => {
  dropNulls(value);
  return value;
};

test.each([
  ['records', { list: [null, { id: 1, tags: [null] }, null] }, { list: [{ id: 1, tags: [] }] }],
  ['texts', [['a', null, 'b']], [['a', 'b']]],
  ['the options of a quiz', { options: [null, { option_id: 2 }] }, { options: [{}, { option_id: 2 }] }],
  ['options that are only texts', { options: [null, 'b'] }, { options: ['b'] }],
  ['quiz results', { answers: [{ answer: 'a' }, null] }, { answers: [{ answer: 'a' }, {}] }],
])('null items leave a list of %s, unless positions matter', (_name, given, expected) => {
  expect(JSON.stringify(cleaned(given))).toBe(JSON.stringify(expected));
});

test('a full page stays full without its nulls, also after a refetch', () => {
  const pageOf = (name: string) => cleaned([null, ...Array.from({ length: 9 }, (_, id) => ({ id, name }))]);
  const refetched = replaceEqualDeep([pageOf('old')], [pageOf('new')]);
  expect(refetched[0]).toHaveLength(9);
  expect(nextOffset(refetched[0]!, 10, 20)).toBe(30);
  expect(byRowCount()(refetched[0]!, refetched)).toBe(10);
});
