import { design, type Item } from './design';
import { prices } from './prices';
import { carouselScale, findPage, fullStars, inPairs, pollShares } from './rules';

test('carousel cards shrink with their distance from the scroll position', () => {
  const scales = (offset: number) => [0, 1, 2, 3].map((index) => carouselScale(index, offset).toFixed(2));
  expect(scales(0)).toEqual(['1.00', '0.85', '0.70', '0.55']);
  expect(scales(610)).toEqual(['0.70', '0.85', '1.00', '0.85']);
});

test.each([
  [0, 0],
  [0.5, 1],
  [3.8, 4],
  [4.9, 4],
  [5, 5],
])('a rating of %d fills %d stars', (rating, stars) => expect(fullStars(rating)).toBe(stars));

test("poll shares include the viewer's vote", () => {
  expect(pollShares([1, 1, 2], 0)).toEqual(['40.00%', '20.00%', '40.00%']);
  expect(pollShares([0, 0], 1)).toEqual(['0.00%', '100.00%']);
});

test('an odd item gets a row of its own', () => expect(inPairs([1, 2, 3])).toEqual([[1, 2], [3]]));

test('prices are repeatable, and each candle spans its open and close', () => {
  const day = prices(3, 79);
  expect(day).toEqual(prices(3, 79));
  expect(day).not.toEqual(prices(4, 79));
  expect([day[0]?.label, day[9]?.label]).toEqual(['09:15', '10:00']);
  expect(day.every(({ open, close, low, high }) => low <= Math.min(open, close) && high >= Math.max(open, close))).toBe(
    true,
  );
});

describe('findPage', () => {
  const item = (id: string): Item => ({ id, title: id });
  const colors = { page: '#ffffff', surface: '#ffffff', band: '#ffffff', accent: '#000000' } as const;
  const sample = design({
    name: 'Test',
    shows: '',
    colors,
    pages: {
      home: {
        sections: [
          { kind: 'top', title: 'home' },
          { kind: 'deck', items: [item('trailer')], opens: 'video' },
          { kind: 'deck', items: [item('topic')], opens: 'topic' },
          { kind: 'tabs', as: 'line', tabs: { A: [{ kind: 'deck', items: [item('a'), item('b')], opens: 'course' }] } },
        ],
      },
      topic: ({ id }) => ({ sections: [{ kind: 'deck', items: [item(`${id}/c`)], opens: 'course' }] }),
      course: ({ id, title }) => ({
        sections: [
          { kind: 'top', title },
          { kind: 'deck', items: [item(`${id}/1`)], opens: 'video' },
        ],
      }),
    },
  });

  test.each([
    ['course', 'b', 'b'],
    ['course', undefined, 'a'],
    ['course', 'unknown', 'a'],
    ['video', 'b/1', 'b/1'],
    ['video', 'topic/c/1', 'topic/c/1'],
    ['constructor', undefined, 'home'],
  ])('%s with item %s is titled %s', (page, id, title) =>
    expect(findPage(sample, page, id).sections[0]).toMatchObject({ title }),
  );

  // Checked by the compiler.
  design({
    name: 'Broken',
    shows: '',
    colors,
    // @ts-expect-error The design has no such page.
    pages: { home: { sections: [{ kind: 'top', opens: 'profile' }] } },
  });
});
