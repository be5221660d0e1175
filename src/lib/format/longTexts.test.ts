import { isEmail, isURL } from './checks';
import { cutAtLinks, isOpenableLink } from './links';

/** Returns the time of the fastest of many runs, since other work on the machine can only slow a run down. */
function timeOf(work: () => unknown) {
  const times = Array.from({ length: 10 }, () => {
    const start = process.hrtime.bigint();
    work();
    return Number(process.hrtime.bigint() - start);
  });
  return Math.min(...times);
}

const pieces = ['a', '.', 'a.', 'a-', 'www.', 'http://', 'http://a(', 'http://a!', '(', 'aaaaaaa.aaaaaaa'];

test.each<[string, (text: string) => unknown, string]>([
  ['cutAtLinks', cutAtLinks, 'https://a'],
  ['isOpenableLink', isOpenableLink, 'https://a'],
  ['isURL', isURL, ''],
  ['isEmail', isEmail, ''],
])('%s: the time grows with the length of a text, not with its square', (_name, parse, start) => {
  const growth = (piece: string) => {
    const [short, long] = [500, 16_000].map((length) => `${start}${piece.repeat(length / piece.length)} `);
    return timeOf(() => parse(long!)) / timeOf(() => parse(short!));
  };
  // The text is 32 times as long; the square of that is 1024.
  expect(pieces.filter((piece) => growth(piece) > 200)).toEqual([]);
});
