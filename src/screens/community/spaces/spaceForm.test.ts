import { problemOf, rightsOf } from './spaceForm';

test('comments are on by default, but off if a stored record lacks the right', () => {
  expect(Object.values(rightsOf())).toEqual([false, false, false, false, true]);
  expect(Object.values(rightsOf({ can_create_poll: true }))).toEqual([false, true, false, false, false]);
});

test.each([
  [' ', '', undefined, false, 'name', 'Feed name should not empty.'],
  ['Gold', ' ', undefined, false, 'description', 'Feed description should not empty.'],
  ['Gold', 'Bars', 'former', true, 'banner', 'Please wait till image upload finish'],
  ['Gold', 'Bars', undefined, false, 'banner', 'Please upload banner.'],
])('%j, %j with the cover %j, uploading: %s', (name, description, banner, isUploading, field, message) => {
  const form = { name, description, banner, rights: rightsOf(), plugins: [] };
  expect(problemOf(form, isUploading)).toEqual({ field, message });
});
