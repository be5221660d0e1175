import { addFile, addImage, attachmentsOf, checkPicked, keyOf, remove, shownFileName } from './attachmentRules';

const LIMIT = 1048576000;

test.each([
  ['image', 'image/gif', LIMIT + 1, false, 'Only PNG, JPEG, JPG allowed'],
  ['image', 'image/heic', undefined, true, undefined],
  ['image', 'image/png', LIMIT, false, undefined],
  ['image', 'image/jpeg', LIMIT + 1, true, 'Maximum 1GB file you can upload'],
  ['video', 'video/mp4', LIMIT + 1, false, 'Maximum 1GB video file allowed!'],
  ['video', 'video/mp4', LIMIT + 1, true, undefined],
  ['file', 'text/csv', LIMIT + 1, true, 'Maximum 1GB size allowed!'],
] as const)('picking a %s of type %s and size %s (iOS: %s)', (kind, type, size, isIoS, problem) => {
  expect(checkPicked(kind, { type, size }, isIoS)).toBe(problem);
});

test('ids repeat after a removal, but keys do not', () => {
  const changes = [addImage('a'), addImage('b'), addImage('c'), remove('image', 0), addImage('d')];
  const { image } = changes.reduce((lists, change) => change(lists), attachmentsOf({}));
  expect(image.map(({ imgid }) => imgid)).toEqual([2, 3, 3]);
  expect(new Set(image.map(keyOf)).size).toBe(3);
});

test.each([
  ['My%20notes.pdf', true, 'My notes.pdf'],
  ['100%.pdf', true, '100%.pdf'],
  ['', true, ''],
  ['notes.pdf', false, ''],
])('the uploaded file "%s" (parsed: %s) is shown as "%s"', (name, parseUrlOnFrontEnd, shown) => {
  const url = `https://files.example/a/${'x'.repeat(20)}${name}`;
  expect(addFile({ url, parseUrlOnFrontEnd })(attachmentsOf({})).file.map(shownFileName)).toEqual([shown]);
});
