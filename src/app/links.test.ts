import { navigate } from '@/navigation/rootNavigation';

import { openLink } from './links';

jest.mock('@/state/links/openWhenReady', () => ({ openWhenReady: (open: () => void) => open() }));
jest.mock('@/navigation/rootNavigation', () => ({ navigate: jest.fn() }));

test.each([
  ['jgp/abc?ref=xy&planID=p1&sub1=a%20b#ref', { type: 'jgp', id: 'abc', ref: 'xy', sub1: 'a b' }],
  ['post/%E0%A4%85/', { type: 'post', id: 'अ' }],
  ['news#top', { type: 'news' }],
  ['offer', { type: 'offer', id: '0' }],
  ['offer/x', { type: 'offer', id: 'x' }],
  ['ishaan/service/7?ref=%E0', { type: 'ishaan/service/7', ref: '\ufffd' }],
  ['', undefined],
  ['%E0%A4/x', undefined],
])('the link /%s', (path, params) => {
  jest.mocked(navigate).mockClear();
  openLink(path);
  const route = params && 'id' in params ? 'CommonLoadingScreenTwoProps' : 'CommonLoadingScreen';
  expect(jest.mocked(navigate).mock.calls).toEqual(params ? [[route, params]] : []);
});
