import { isSame } from './sameValues';

const rows = (...texts: string[]) => texts.map((text, key) => ({ key, text }));

test.each([
  ['nothing and nothing', { name: '', on: false, links: [], more: { city: null } }, {}, true],
  ['an empty row that was added', { rows: rows('SQL') }, { rows: rows('SQL', '') }, true],
  ['a row that was removed and written again', { rows: rows('SQL') }, { rows: [{ key: 4, text: 'SQL' }] }, true],
  ['ids in another order', ['a', 'b', 'c'], ['c', 'a', 'b'], true],
  ['records in another order', [{ id: 'a' }, { id: 'b' }], [{ id: 'b' }, { id: 'a' }], false],
  ['a switch among others', [{ on: false }, { on: true }], [{ on: true }, { on: false }], false],
  ['zero and nothing', { price: 0 }, {}, false],
  ['a number and its text', { reward: 10 }, { reward: '10' }, true],
  ['two dates', { at: new Date(1) }, { at: new Date(2) }, false],
  ['the same date', { at: new Date(1) }, { at: new Date(1) }, true],
])('%s', (_name, a, b, expected) => {
  expect([isSame(a, b), isSame(b, a)]).toEqual([expected, expected]);
});
