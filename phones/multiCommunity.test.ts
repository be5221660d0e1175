import { openByName } from '@/navigation/rootNavigation';
import { writeDraft } from '@/screens/community/create/draft';
import { joinComm } from '@/state/auth/session';
import { store } from '@/state/store';

import { backend, fill, press, untilShown } from './screen';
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

phoneTest("whoever starts a first community ends on the home, as the community's owner", async () => {
  await startAt({ navigator: 'homeTabs', as: 'reader' });
  backend.state.communities = [];
  openByName('Landing');
  await press('Start Your Community');
  await untilOn('CommunityAddPicture');
  writeDraft({ community_pic: 'https://community.example/logo.png' });
  await press('Next');
  await fill('Enter community name', 'Savers');
  await press('Create Community');
  await press('Careers');
  for (const step of ['CommunityPaid', 'CommWhoCanJoin', 'CommunityStartReady']) {
    await press('Next');
    await untilOn(step);
  }
  await press('Lets Get Started');
  await untilOn('CommunityFirstTimeFeed');
  await press('Back');
  await untilOn('Communities');
  await untilShown('Purchases');
  await untilShown('Savers');
  expect(store.getState().communityMetadata).toMatchObject({ isOwner: true, userRole: 'ADMIN' });
});

walk('join', 'homeTabs');
