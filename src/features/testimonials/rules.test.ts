import { marginOf, mediaOf, shortened } from './rules';

test.each([
  ['removebg.png', 'image/png', 'Thanks', false, 85],
  ['mp4-cover.png', 'image', '', false, 85],
  ['IMG_1.MOV', 'video/quicktime', '', true, 85],
  ['IMG_1.MOV', 'video', 'Thanks', true, 40],
  ['clip', 'application/mp4', '', true, 40],
  ['clip.mov', '', '', true, 85],
  ['IMG_1.MOV', '', 'Thanks', false, 85],
])('%s of type "%s" with the text "%s": video %s, margin %d', (url, media_type, text, isVideo, margin) => {
  const testimonial = { text, rating: 0, media: [{ url, media_type }] };
  expect(mediaOf(testimonial)?.isVideo).toBe(isVideo);
  expect([marginOf(testimonial, 2), marginOf(testimonial, 1)]).toEqual([margin, 24]);
});

test('names are cut after 20 characters', () => {
  expect([20, 21].map((length) => shortened('a'.repeat(length)))).toEqual(['a'.repeat(20), `${'a'.repeat(20)}...`]);
});
