import { walk } from './walk';

// The other build: it serves several communities and has the product's own home.
jest.mock('@/config/app', () => ({ ...jest.requireActual('@/config/app'), WHITE_LABEL: false }));
jest.mock('expo-constants', () => {
  const config = require('../app.config').default;
  config.extra.native.myCommunity = 'true';
  return { __esModule: true, default: { expoConfig: config } };
});

walk('join', 'homeTabs');
