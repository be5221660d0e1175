import { File, Paths } from 'expo-file-system';

import { deleteLeftCopies, deletePicked } from './pickedCopies';

function add(folder: string, path: string) {
  const file = new File(folder, path);
  file.create({ intermediates: true });
  return file;
}

test('a start deletes what pickers and uploads have left, except the files that a kept text names', () => {
  const photo = add(Paths.cache.uri, 'ImagePicker/a.jpg');
  const others = ['ImagePicker/b.mov', 'DocumentPicker/c.pdf', 'uploads/0.1/b.mov', 'uploads/body'];
  const left = others.map((path) => add(Paths.cache.uri, path));
  const played = add(Paths.cache.uri, 'post.mp4');
  deleteLeftCopies(`[{"photo":"${photo.uri}"}]`);
  expect([photo, played, ...left].map(({ exists }) => exists)).toEqual([true, true, false, false, false, false]);
});

test("only a picker's copy is deleted, never the member's own file", () => {
  const files = [add(Paths.cache.uri, 'ImagePicker/a.mov'), add(Paths.document.uri, 'a.mov')];
  for (const { uri } of files) deletePicked(uri);
  expect(files.map(({ exists }) => exists)).toEqual([false, true]);
});
