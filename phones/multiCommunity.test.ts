import { joinComm } from '@/state/auth/session';

import { backend, press, untilShown } from './screen';
import { phoneTest, startAt, untilOn, walk } from './walk';

// The other build: it serves several communities and has the product's own home.
jest.mock('@/config/app', () => ({ ...jest.requireActual('@/config/app'), WHITE_LABEL: false }));
jest.mock('expo-constants', () => {
  const config = require('../app.config').default;
  config.extra.native.myCommunity = 'true';
  return { __esModule: true, default: { expoConfig: config } };
});

phoneTest('a community that refuses the member leads back to the list', async () => {
  await startAt({ navigator: 'join' });
  backend.next('fetchUserSettings', { status: 403, body: { message: 'Members only' } });
  joinComm('elsewhere');
  await untilShown('Members only');
  await press('Communities');
  await untilOn('JoinCommunity');
});

walk('join', 'homeTabs');
