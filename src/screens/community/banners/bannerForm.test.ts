import type { FeedBanner } from '@/api/community/banners';

import { type BannerForm, bannerOf, captionOf, formOf, problemOf, withBanner } from './bannerForm';

const form = (fields: Partial<BannerForm>): BannerForm => ({ ...formOf(), ...fields });
const link = (url: string) => bannerOf(form({ redirect: 'external', url, image: `${url}.png` }));

test.each<[Partial<BannerForm>, string | undefined]>([
  [{ kind: 'course' }, 'Please select a product'],
  [{ kind: 'course', product: { _id: 'c' } }, undefined],
  [{ kind: 'community_guidelines' }, undefined],
  [{ redirect: 'external', url: 'example' }, 'Please add valid URL'],
  [{ redirect: 'external', url: 'javascript:a.b()' }, 'Please add valid URL'],
  [{ redirect: 'external', url: ' example.org ' }, undefined],
])('checks %j', (fields, problem) => expect(problemOf(form(fields))?.message).toBe(problem));

test('an edit keeps the id and names the feeds that were dropped', () => {
  const old = { ...link('a.org'), id: 'b1', spaces: ['s1', 's2'] };
  const edited = { ...formOf(old), feeds: ['s2'] };
  expect(bannerOf(edited, 's1', old)).toEqual({
    ...old,
    space_id: 's1',
    spaces: ['s2'],
    removed_spaces: ['s1'],
  });
});

test('of several banners without an id only the edited one is replaced', () => {
  const [a, b, c] = [link('a.org'), link('b.org'), link('c.org')];
  expect(withBanner([a], b)).toEqual([b, a]);
  expect(withBanner([a, b], c, { ...b })).toEqual([a, c]);
});

test.each([
  [{ offering_type: 'external', offering: 'a.org', show_list: true }, 'a.org'],
  [{ offering_type: 'course-list', show_list: true }, 'Course List'],
  [{ offering_type: 'locked_message', offering: { teaser_text: 'Picks' } }, 'Locked Message: Picks'],
  [{ offering_type: 'raffle', offering: { name: 'Diwali' } }, 'Diwali'],
])('describes %j', (banner, caption) => expect(captionOf(banner as FeedBanner)).toBe(caption));
