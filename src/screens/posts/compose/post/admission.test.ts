import { admit, mixRefusal, type Offer } from './admission';
import { COMPOSING, EDITING } from './modes';

const MB = 1048576;
const limits = { image_limit_mb: 5, video_limit_mb: 1000, document_limit_mb: 10 };
const file = (size: number, seconds?: number) => ({ uri: '', name: '', type: '', size, seconds });
const composer = { mode: COMPOSING, limits, keptCount: 0 };

function outcome(
  kind: Offer['kind'],
  source: Offer['source'],
  files: Offer['files'],
  rules: Parameters<typeof admit>[1] = composer,
) {
  const admitted = admit({ kind, source, files }, rules);
  return [admitted.files?.length, admitted.alert];
}

test.each([
  ['image', 'library', [1, 5 * MB, 2], 2, 'Max image size is 5 MB'],
  ['image', 'recent', [5 * MB, 5 * MB + 1], 1, 'Max image size is 5 MB'],
  ['document', 'library', [10 * MB], 0, 'Max document size is 10 MB'],
  ['video', 'library', [1000 * MB], 1, undefined],
  ['video', 'recent', [1000 * MB + 1], undefined, 'Max video size is 1,000 MB'],
] as const)('%s from %s, of the sizes %j', (kind, source, sizes, kept, alert) => {
  const files = sizes.map((size) => file(size));
  expect(outcome(kind, source, files)).toEqual([kept, alert]);
  expect(outcome(kind, source, files, { ...composer, limits: undefined })).toEqual([sizes.length, undefined]);
});

test('the editor counts existing photos and limits videos to one minute', () => {
  const editor = { mode: EDITING, limits, keptCount: 20 };
  const photos = (count: number) => Array.from({ length: count }, () => file(1));
  expect(outcome('image', 'library', photos(5), editor)).toEqual([5, undefined]);
  expect(outcome('image', 'library', photos(6), editor)).toEqual([undefined, 'Max 25 photos are allowed in a Post']);
  expect(outcome('video', 'library', [file(1, 60)], editor)).toEqual([1, undefined]);
  expect(outcome('video', 'library', [file(1, 61)], editor)).toEqual([undefined, 'Max video duration is 1 min']);
  expect(outcome('video', 'library', [file(1, 61)])).toEqual([1, undefined]);
});

test.each([
  [[false, false], undefined],
  [[true], undefined],
  [[false, true], 'Please select either photos or one video'],
  [[true, true], 'Please select any one video only'],
])('validates a selection of recent photos and videos: %j', (videos, refusal) => {
  expect(mixRefusal(videos.map((isVideo) => ({ isVideo })))).toBe(refusal);
});
