import { problemOf, rightsOf } from './spaceForm';

test('comments are on by default, but off if a stored record lacks the right', () => {
  expect(Object.values(rightsOf())).toEqual([false, false, false, false, true]);
  expect(Object.values(rightsOf({ can_create_poll: true }))).toEqual([false, true, false, false, false]);
});

test.each([
  [' ', '', {}, 'Feed name should not empty.'],
  ['Gold', ' ', {}, 'Feed description should not empty.'],
  ['Gold', 'Bars', { isUploading: true }, 'Please wait till image upload finish'],
  ['Gold', 'Bars', {}, 'Please upload banner.'],
  ['Gold', 'Bars', { url: 'cover' }, undefined],
])('%j, %j with the cover %j: %s', (name, description, cover, problem) => {
  const form = { name, description, rights: rightsOf(), plugins: [] };
  expect(problemOf(form, { isUploading: false, ...cover })).toBe(problem);
});
