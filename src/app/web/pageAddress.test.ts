import type { WebPageParams } from '@/navigation/params/shell';
import { tokenStorage } from '@/platform/tokenStorage';
import { setCommunityMetadata } from '@/state/slices/communityMetadata';
import { store } from '@/state/store';

import { introduction } from './giftCards';
import { pageAddress } from './pageAddress';

const uri = 'https://partner.example/shop';

test.each<[string, Partial<WebPageParams>, string]>([
  ['tools: the secret', { type: 'tools', secret: 's' }, '?qzttoken=s'],
  ["tools: the member's id", { type: 'tools', secret: 's', userAuthParam: 'userid' }, '?qzttoken=member-1'],
  ['a shop without a secret: the token', { type: 'store' }, '?secret=a%2Btoken'],
  ['money', { type: 'money', secret: 's', userAuthParam: 'other' }, '?scrt_tkn=s'],
  ['a key of its own', { type: 'partner', secret: 's', userAuthParam: 'member' }, '?member=s'],
  ["its own key for the member's id", { type: 'partner', secret: 's', userAuthParam: 'userid' }, '?userid=member-1'],
  ['another kind without a key', { type: 'partner' }, '?authToken=a%2Btoken'],
  ['no kind', { secret: 's', userAuthParam: 'userid' }, ''],
  ['not asked for', { type: 'tools', secret: 's', auth: false }, ''],
])('%s', async (_name, params, query) => {
  store.dispatch(setCommunityMetadata({ userId: 'member-1' }));
  await tokenStorage.setToken('authToken', 'a+token');
  expect(await pageAddress({ uri, auth: true, ...params })).toBe(uri + query);
});

test('a page opens without credentials when there are none', async () => {
  await tokenStorage.removeToken('authToken');
  expect(await pageAddress({ uri, auth: true, type: 'store' })).toBe(uri);
});

test.each([undefined, 's'])('an http page gets neither the token nor the secret %p', async (secret) => {
  await tokenStorage.setToken('authToken', 'a+token');
  const plain = 'http://partner.example/shop';
  expect(await pageAddress({ uri: plain, auth: true, type: 'tools', secret })).toBe(plain);
});

test('only the gift-card partner can ask who the member is', () => {
  const ask = (host: string, protocol = 'https:') => {
    const page: { hubbleParams?: () => string } = {};
    new Function('window', 'location', introduction(uri, `o'neil`))(page, { host, protocol });
    return page.hubbleParams?.();
  };
  expect(JSON.parse(ask('partner.example')!)).toMatchObject({ authToken: "o'neil", env: 'prod' });
  expect(ask('elsewhere.example')).toBeUndefined();
  expect(ask('partner.example', 'http:')).toBeUndefined();
});
