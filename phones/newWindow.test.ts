import { clearCache } from '@/state/cache';

import { mountApp } from './screen';
import { phoneTest, startAt, untilOn } from './walk';

phoneTest('a window that the system makes anew opens the home, also without a cached one', async () => {
  await startAt({ navigator: 'main', as: 'reader' });
  await clearCache();
  mountApp();
  await untilOn('Feed');
});
