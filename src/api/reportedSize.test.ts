import { withReportedSize } from './reportedSize';

jest.mock('@/platform/os', () => ({ isIoS: false, isBrowser: false }));

const sizeOf = (text: string) => new TextEncoder().encode(text).length;

/** Counts as React Native does on Android, in the worst case: each byte, then all of its chunk again. */
function isReported(size: number) {
  for (let written = 0, count = 0; written < size;) {
    const chunk = Math.min(8192, size - written);
    if (size > count && (size <= count + chunk || size === count + 2 * chunk)) return true;
    written += chunk;
    count += 2 * chunk;
  }
  return false;
}

test.each([100, 8192, 8193, 12_000, 16_383, 16_384, 24_576, 30_000])(
  'Android reports that it has sent a JSON of %d bytes, which means the same',
  (size) => {
    const post = { text: 'पाठ', link: '' };
    const missing = size - sizeOf(JSON.stringify(post));
    post.link = 'a'.repeat(Math.max(0, missing));
    const sent = withReportedSize(JSON.stringify(post));
    expect(isReported(sizeOf(sent))).toBe(true);
    expect(JSON.parse(sent)).toEqual(post);
  },
);
