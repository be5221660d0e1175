import { HEADER_HEIGHT } from '@/components/sizes';
import { openByName } from '@/navigation/rootNavigation';

import { heightOf, press, swipeUntil, until, untilShown } from './screen';
import { phoneTest, startAt } from './walk';

const FIELD = 'Enter title';

phoneTest('a refused save shows the wrong field and its label, also if it has had the focus before', async () => {
  await startAt({ navigator: 'main' });
  openByName('AddOppurtunity', undefined);
  await untilShown(FIELD);
  for (let save = 1; save <= 2; save++) {
    await swipeUntil('the end', () => heightOf(FIELD) === undefined);
    await press('Save');
    await until('the wrong field', () => heightOf(FIELD) !== undefined);
    expect(heightOf('Enter Title')! - heightOf('Add Job')!).toBeGreaterThan(HEADER_HEIGHT);
  }
});
