import { editsOver } from './editsOver';

type Item = { id?: string; title: string; length?: number };

const a = { id: 'a', title: 'Gold', length: 1 };
const b = { id: 'b', title: 'Silver', length: 2 };
const c = { id: 'c', title: 'Bonds', length: 3 };
const d = { id: 'd', title: 'Funds', length: 4 };
const added = { title: 'Mine' };

test.each<[what: string, values: Item[], now: Item[], expected: Item[]]>([
  ['nothing edited', [a, b, c], [c, d], [c, d]],
  ['nothing changed elsewhere', [b, added, a], [a, b, c], [b, added, a]],
  ['a record added on both sides', [a, b, c, added], [a, b, c, d], [a, b, c, d, added]],
  ['one deleted here, another elsewhere', [a, c], [a, b], [a]],
  ['one deleted here, its neighbour edited elsewhere', [a, c], [a, b, { ...c, length: 9 }], [a, { ...c, length: 9 }]],
  [
    'two fields of the same record',
    [{ ...a, title: 'Au' }, b, c],
    [{ ...a, length: 9 }, b, c],
    [{ ...a, title: 'Au', length: 9 }, b, c],
  ],
  ['an edited record that was deleted elsewhere', [{ ...a, title: 'Au' }, b, c], [b, c], [b, c]],
  ['another order here', [c, a, b], [a, b, c, d], [c, a, b, d]],
  ['another order elsewhere', [a, { ...b, title: 'Ag' }, c], [c, b, a], [c, { ...b, title: 'Ag' }, a]],
  ['a new record in place of an old one', [a, added, c], [a, b, c, d], [a, c, d, added]],
  [
    'a new record that an unanswered save has stored',
    [a, b, c, added],
    [a, b, c, { ...added, id: 'n' }],
    [a, b, c, { ...added, id: 'n' }],
  ],
  [
    'the same, in place of an old one, and completed by the backend',
    [a, { ...added, length: '1' as never }, c],
    [a, c, { ...added, id: 'n', length: 1, url: 'x' } as Item],
    [a, c, { ...added, id: 'n', length: 1, url: 'x' } as Item],
  ],
  ['a new record like a former one', [a, b, c, { title: 'Gold' }], [a, b, c, d], [a, b, c, d, { title: 'Gold' }]],
  ['records without ids', [added], [{ title: 'Theirs' }], [added]],
  [
    'ids that the last save has renewed',
    [{ ...a, title: 'Au' }, b],
    [
      { ...a, id: 'a2' },
      { ...b, id: 'b2' },
    ],
    [{ ...a, title: 'Au' }, b],
  ],
])('a list with %s', (_what, list, now, expected) => {
  expect(editsOver({ list: now }, { list: [a, b, c] }, { list })).toEqual({ list: expected });
});

const stored = (title: string): Item => ({ id: title, title });

test.each<[what: string, unanswered: Item[][], values: Item[], now: Item[], expected: Item[]]>([
  ['corrected a new record', [[a, added]], [a, { title: 'My' }], [a, stored('Mine')], [a, { title: 'My' }]],
  ['corrected one that was never stored', [[a, added]], [a, { title: 'My' }], [a, d], [a, d, { title: 'My' }]],
  ['removed a new record', [[a, added]], [a], [a, stored('Mine')], [a]],
  ['removed it, and added it again', [[a, added], [a]], [a, added], [a, stored('Mine')], [a, stored('Mine')]],
  [
    'corrected it after each of three saves, of which the first was stored',
    [
      [a, added],
      [a, { title: '2' }],
      [a, { title: '3' }],
    ],
    [a, { title: '4' }],
    [a, stored('Mine'), d],
    [a, d, { title: '4' }],
  ],
  ['took an edit back', [[{ ...a, length: 9 }]], [a], [{ ...a, length: 9 }, d], [a, d]],
  ['emptied a new row', [[a, { title: '' }]], [a], [a, d], [a, d]],
])('somebody who got no answer and %s', (_what, unanswered, list, now, expected) => {
  const versions = unanswered.map((sent) => ({ list: sent }));
  expect(editsOver({ list: now }, { list: [a] }, { list }, versions)).toEqual({ list: expected });
});

test('a value that an unanswered save may have stored is replaced, also by the former one', () => {
  const over = (price: string, ...unanswered: string[]) =>
    editsOver(
      { price: '299', title: 'Gold' },
      { price: '199', title: 'Au' },
      { price, title: 'Au' },
      unanswered.map((sent) => ({ price: sent, title: 'Au' })),
    );
  expect([over('199'), over('199', '299'), over('199', '299', '399')].map(({ price }) => price)).toEqual([
    '299',
    '199',
    '199',
  ]);
  expect(over('199', '299').title).toBe('Gold');
});

test('one record is merged with itself, and replaced by another', () => {
  const now: Item = { ...a, length: 9 };
  const over = (product: Item) => editsOver({ product: now }, { product: a }, { product }).product;
  expect([over({ ...a, title: 'Au' }), over(b)]).toEqual([{ ...now, title: 'Au' }, b]);
});
