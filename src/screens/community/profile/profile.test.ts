import { uploadToCommunity } from '@/components/pictures/usePicture';

import { createIntroMedia, refusalOf } from './introMedia';
import { addLinks, filledLinks, linkRowsOf, removeLink } from './links';
import { formOf, problemOf, toSnakeCase } from './profileForm';

jest.mock('@/components/pictures/usePicture', () => ({ uploadToCommunity: jest.fn() }));

test.each([
  ['IPO Analysis', 'ipo_analysis'],
  ['Options Trading 101', 'options_trading_101'],
  ['myCategory', 'my_category'],
  ['F&O', 'f_o'],
  ['ABCDef', 'abc_def'],
  [' शेयर  बाज़ार ', 'शेयर_बाज़ार'],
])('the tag of %j is %j', (label, value) => expect(toSnakeCase(label)).toBe(value));

test.each([
  ['example.org', true],
  ['example.org:8080/a:b', true],
  ['https://example.org/@me', true],
  ['mailto:me@example.org', true],
  ['facebook', false],
  ['javascript:alert(document.cookie)', false],
  [' Java\nScript:1/a.b', false],
])('the link %j is accepted: %s', (url, isAccepted) => {
  const form = formOf({ name: 'Savers', social_links: [{ type: 'web', url }] });
  const problem = { field: 'links.0', message: 'Please add valid URLs' };
  expect(problemOf(form)).toEqual(isAccepted ? undefined : problem);
});

test('added links follow the saved ones; only an added web link loses its row', () => {
  const rows = addLinks(linkRowsOf([{ type: 'facebook', url: 'f.b' }]), ['YouTube.com', 'youtube.com']);
  const types = (list: typeof rows) => list.map(({ link }) => link.type).join(' ');
  expect(types(rows)).toBe('facebook web youtube instagram youtube whatsapp twitter telegram web');
  const left = removeLink(removeLink(rows, rows[0]!), rows[1]!);
  expect(types(left)).toBe('facebook youtube instagram youtube whatsapp twitter telegram web');
  expect(filledLinks(left)).toEqual([{ type: 'youtube', url: 'youtube.com' }]);
  expect(types(linkRowsOf([{ type: 'blog', url: 'a.b' }]))).not.toContain('web');
});

const photo = (size = 1) => ({ type: 'image/png', size });
const video = (size = 1) => ({ type: 'video/mp4', size });

test.each([
  [[photo(), photo(), photo()], 'library', 'Max 5 photos are allowed'],
  [Array.from({ length: 6 }, () => video()), 'library', 'Max 5 videos are allowed'],
  [[photo(10_000_000), video(100_000_000)], 'library', undefined],
  [[photo(), photo(10_000_001)], 'library', 'Max photo size can be 10MB'],
  [[video(100_000_001)], 'library', 'Max video size can be 100MB'],
  [[photo(10_000_001)], 'camera', undefined],
  [[video(1_000_000_001)], 'camera', 'Max video size can be 1GB'],
] as const)('a pick beside three photos, case %#', (files, source, refusal) => {
  expect(refusalOf([photo(), photo(), photo()], [...files], source)).toBe(refusal);
});

test('media keep their order whenever their uploads end; removed and overlong ones are dropped', async () => {
  const responses: ((info: { url: string; duration?: number }) => void)[] = [];
  jest.mocked(uploadToCommunity).mockImplementation(() => new Promise((resolve) => responses.push(resolve)));
  const settled = () => new Promise((resolve) => setTimeout(resolve));
  const onChange = jest.fn();
  const media = createIntroMedia([{ type: 'cover_image', image_url: 'old' }], onChange);
  const files = [photo(), video(), video(), photo()].map((file, index) => ({ ...file, uri: `${index}`, name: 'file' }));
  media.add(files, (file) => file);
  await settled();

  media.remove(media.entries.get()[3]!);
  responses[3]!({ url: 'removed' });
  responses[2]!({ url: 'long', duration: 61 });
  responses[1]!({ url: 'minute', duration: 60 });
  await settled();
  responses[0]!({ url: 'first' });
  await settled();

  expect(onChange).toHaveBeenLastCalledWith([
    { type: 'cover_image', image_url: 'first' },
    expect.objectContaining({ video_url: 'minute' }),
    { type: 'cover_image', image_url: 'old' },
  ]);
  expect(media.alert.get()).toBe('Max Video duration can be 1 min');
});
