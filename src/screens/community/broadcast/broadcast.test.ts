import { audienceOf, BLANK, type Broadcast, cleared, requestOf, resultText } from './broadcast';

test.each<[Partial<Broadcast>, boolean, string]>([
  [{}, true, 'not-all'],
  [{}, false, 'all'],
  [{ audience: 'purchased', hasProduct: true }, true, 'purchased'],
  [cleared({ ...BLANK, audience: 'purchased', hasProduct: true }), true, 'all'],
])('audience %#', (fields, hasPackages, audience) => {
  expect(audienceOf({ ...BLANK, ...fields }, hasPackages)).toBe(audience);
});

test.each<[Broadcast['kind'], Broadcast['product'], string, string]>([
  ['group_channels', { id: 'p', type: 'zove_group', slug: 's' }, 'groups', 's'],
  ['group_channels', { _id: 'p', type: 'zove_channel', c_url_identifier: 'i' }, 'channels', 'i'],
  ['events', { _id: 'p', slug: 's' }, 'events', 's'],
  ['ships', { id: 'p', slug: 's', default_package_ref_code: 'code' }, 'Package', 'code'],
])('a push to %s %j', (kind, product, offering_type, slug) => {
  expect(requestOf({ ...BLANK, hasProduct: true, kind, product }, 'all', { community_id: 'c' })).toMatchObject({
    offering_id: 'p',
    offering_type,
    notification_context: { offering_id: 'p', slug, offline_event: kind === 'events' },
  });
});

test('the result counts the members reached', () => {
  expect(resultText({ data: { sent_count: 125000 } })).toContain('1,25,000 members');
  expect(resultText({})).toBe('There are no active members for the following selection');
});
