import type { MemberProfile } from '@/api/community/profile';

import { editOf, formOf, problemOf, type ProfileForm } from './profileForm';

const profile: MemberProfile = {
  first_name: 'Asha',
  last_name: 'Rao',
  login_email: 'asha@example.org',
  social_links: [
    { type: 'whatsapp', url: 'https://wa.me/1' },
    { type: 'web', url: 'Https://example.org' },
    { type: 'linkedIn', url: 'linkedin.com/in/asha' },
  ],
};
const form = formOf(profile);

test('a minimal profile is sent with empty defaults and keeps links that have no form field', () => {
  const edited = { ...form, about: '', websites: [...form.websites, 'example.org'] };
  expect(editOf(edited, profile, false)).toEqual({
    profile_pic_url: false,
    user_name: false,
    first_name: 'Asha',
    last_name: 'Rao',
    email: 'asha@example.org',
    social_links: [
      { type: 'instagram', url: null },
      { type: 'facebook', url: null },
      { type: 'linkedIn', url: 'linkedin.com/in/asha' },
      { type: 'twitter', url: null },
      { type: 'youtube', url: null },
      { type: 'web', url: 'Https://example.org' },
      { type: 'web', url: 'http://example.org' },
      { type: 'whatsapp', url: 'https://wa.me/1' },
    ],
    description: null,
    address: { location: null, full_address: null },
    user_cv: '',
    interests: [],
  });
});

test('company details are sent only if the community asks for them and the member has some', () => {
  const edited = { ...formOf({ ...profile, company: 'Zinc' }), company: '' };
  expect(JSON.parse(JSON.stringify(editOf(edited, profile, true)))).toMatchObject({ company: '' });
  expect(JSON.stringify(editOf(edited, profile, true))).not.toContain('designation');
  expect(editOf(edited, profile, false)).not.toHaveProperty('company');
});

const noLinks = { ...form.networks, linkedIn: '' };

test.each<[string | undefined, string | undefined, Partial<ProfileForm>]>([
  [undefined, undefined, {}],
  ['Please set first name', 'firstName', { firstName: ' ', lastName: '' }],
  ['Please set last name', 'lastName', { lastName: ' ', email: '' }],
  ['Please add email', 'email', { email: '' }],
  ['Please add correct email address', 'email', { email: 'asha@example' }],
  [
    'Please add correct Twitter url',
    'networks.twitter',
    { networks: { ...noLinks, twitter: 'asha', facebook: 'asha' } },
  ],
  ['Please add correct YouTube url', 'networks.youtube', { networks: { ...noLinks, youtube: 'asha' }, websites: [''] }],
  ['Please add correct address in Link 2', 'websites.1', { websites: ['example.org', ' '] }],
])('%s', (message, field, changes) => {
  const problem = problemOf({ ...form, ...changes }, true);
  expect([problem?.message, problem?.field]).toEqual([message, field]);
});

test('hidden links are not validated', () => {
  expect(problemOf({ ...form, websites: [''] }, false)).toBeUndefined();
});
