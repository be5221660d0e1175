import { problemOf } from './checks';
import { bodyOf, type Form, formOf } from './form';
import { keep } from './sections';

const empty = formOf({ f_n: 'Asha' });
const problem = (change: Partial<Form>) => problemOf({ ...empty, ...change });
const listOf = <T>(...entries: T[]) => entries.map(keep);

test('an unedited page is sent unchanged, with null for missing values', () => {
  const user_testimonials = [{ text: 'Good', reviewerName: 'Kabir', reviewerSubtitle: '' }];
  const body = bodyOf(
    formOf({ f_n: 'Asha', bio_obj: { user_website: 'Https://example.org', user_testimonials, user_faq: [] } }),
  );
  expect(body).toEqual({
    f_n: 'Asha',
    l_n: null,
    p_pic: false,
    u_n: false,
    bio_obj: {
      user_location: null,
      user_website: ['Https://example.org'],
      user_description: null,
      user_bio: null,
      user_instagram: null,
      user_facebook: null,
      user_linkedIn: null,
      user_tiktok: null,
      user_twitter: null,
      user_youtube: null,
      user_featured_in: [{ image: '', url: '' }],
      user_testimonials,
      user_gallery: [],
      user_faq: [],
    },
  });
});

test.each([
  ['user_facebook', 'HTTPS://Facebook.com/Asha.Rao', 'https://www.facebook.com/Asha.Rao'],
  ['user_facebook', 'm.facebook.com/Asha', 'https://m.facebook.com/Asha'],
  ['user_facebook', 'www.fb.com/asha', 'https://www.fb.com/asha'],
  ['user_linkedIn', 'http://in.linkedin.com/in/asha', 'https://in.linkedin.com/in/asha'],
  ['user_youtube', 'youtube.com/@Asha', 'https://www.youtube.com/@Asha'],
] as const)('%s "%s" is sent as "%s"', (site, typed, sent) => {
  expect(problem({ [site]: typed })).toBeUndefined();
  expect(bodyOf({ ...empty, [site]: typed }).bio_obj[site]).toBe(sent);
});

test.each<[Partial<Form>, string | undefined]>([
  [{ f_n: ' ' }, 'Please set first name'],
  [{ u_n: 'asha' }, 'Username can not be less than 5 characters!'],
  [{ u_n: 'asha_rao_of_pune' }, 'Username can not be greater than 15 characters!'],
  [{ u_n: '     ' }, 'Please set user name'],
  [{ u_n: 'asha-rao' }, 'Username can only contain a-z, 0-9 and underscores!'],
  [{ user_instagram: '@asha' }, undefined],
  [{ user_instagram: 'Instagram.com/asha' }, 'Please add correct Instagram Username'],
  [{ user_tiktok: 'https://tiktok.com/asha' }, undefined],
  [{ user_twitter: ' ' }, 'Please add correct Twitter Username'],
  [{ user_facebook: 'facebook.com/' }, 'Please add correct Facebook Link'],
  [{ user_linkedIn: 'linkedin.com/in/asha rao' }, 'Please add correct LinkedIn Link'],
  [{ user_youtube: 'example.com/asha' }, 'Please add correct Youtube Link'],
  [{ user_website: ['example.org', 'example'] }, 'Please add correct address in Link 2'],
  [
    { user_faq: listOf({ que: 'Why?', ans: 'So' }, { que: 'Who?', ans: ' ' }) },
    ' Please add all question and answer in FAQ section',
  ],
  [{ user_faq: listOf({ que: 'Why?', ans: '' }) }, ' Please add answer in FAQ section'],
  [{ user_faq: listOf({ que: '', ans: 'So' }) }, ' Please add question in FAQ section'],
  [
    { user_featured_in: listOf({ image: '', url: 'wrong' }, { image: 'a.png', url: 'example.org' }) },
    ' Please add data in feature in section',
  ],
  [
    { user_featured_in: listOf({ image: 'a.png', url: 'example.org' }, { image: 'a.png', url: 'wrong' }) },
    'Please add a valid url in Featured In.2.',
  ],
  [{ user_featured_in: listOf({ image: '', url: 'example.org' }) }, 'Please upload image in Featured In 1.'],
  [{ user_featured_in: listOf({ image: 'a.png', url: '' }) }, undefined],
  [
    {
      user_testimonials: listOf(
        { text: 'Good', reviewerName: 'Kabir', reviewerSubtitle: '' },
        { text: '', reviewerName: 'Meera', reviewerSubtitle: '' },
      ),
    },
    ' Please add data in testimonial section',
  ],
  [
    { user_testimonials: listOf({ text: 'Good', reviewerName: '', reviewerSubtitle: '' }) },
    ' Please add reviewer name in testimonial section',
  ],
  [
    { user_testimonials: listOf({ text: '', reviewerName: 'Kabir', reviewerSubtitle: '' }) },
    ' Please add text in testimonial section',
  ],
])('%j: %s', (change, expected) => expect(problem(change)?.message).toBe(expected));

test.each<[Partial<Form>, string]>([
  [{ user_website: ['example.org', 'example'] }, 'user_website.1'],
  [{ user_faq: listOf({ que: 'Why?', ans: 'So' }, { que: 'Who?', ans: ' ' }) }, 'user_faq.1.ans'],
  [{ user_faq: listOf({ que: '', ans: 'So' }) }, 'user_faq.0.que'],
  [{ user_featured_in: listOf({ image: '', url: 'example.org' }) }, 'user_featured_in.0.image'],
])('%j is a problem of %s', (change, field) => expect(problem(change)?.field).toBe(field));

test('a stored user name is not validated', () => {
  expect(problem({ u_n: 'asha', storedName: 'asha' })).toBeUndefined();
});
