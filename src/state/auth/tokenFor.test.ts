import * as build from '@/config/build';
import { buildSettings } from '@/platform/buildValues';
import { tokenStorage } from '@/platform/tokenStorage';

import { tokenFor } from './tokenFor';

Object.assign(buildSettings, {
  linkHost: 'links.example',
  offeringHost: 'offers.example',
  paymentHost: 'https://pay.example/checkout',
  trustedDomains: 'partner.example, other.example',
});

test.each<[page: string, address: string, oneCommunity: boolean, severalCommunities: boolean]>([
  ['a named host', 'https://offers.example/a', true, true],
  ['a host named by its URL', 'https://pay.example/a', true, true],
  ['the host of the links', 'https://links.example/a', true, true],
  ['the API', 'https://api.test', true, true],
  ['a trusted domain', 'https://Partner.example?a=1', true, true],
  ['the second trusted domain', 'https://other.example#a', true, true],
  ['a subdomain', 'https://in.shop.offers.example/a', true, true],
  ['another port', 'https://offers.example:8443/a', true, true],
  ["another community's domain", 'https://meera.example/pick-package/gold', true, false],
  ['a look-alike', 'https://myoffers.example/a', true, false],
  ['a named host as a subdomain', 'https://offers.example.evil.example/a', true, false],
  ['a named host as the user part', 'https://offers.example@evil.example/a', true, false],
  ['a named host as user and password', 'https://offers.example:443@evil.example/a', true, false],
  ['a named host behind a backslash', 'https://evil.example\\.offers.example/a', true, false],
  ['a named host in the path', 'https://evil.example/offers.example', true, false],
  ['a named host without https', 'http://offers.example/a', false, false],
])('%s, %s, gets the session: %s, with several communities: %s', async (_page, address, ...expected) => {
  await tokenStorage.setToken('authToken', 'token');
  const gets = async (isMultiCommunity: boolean) => {
    jest.replaceProperty(build, 'isMultiCommunity', isMultiCommunity);
    return (await tokenFor(address)) === 'token';
  };
  expect([await gets(false), await gets(true)]).toEqual(expected);
});
