import { enter, members, open } from '../../e2e/app';
import { watchFrames, wheel } from '../../e2e/helpers/measure';
import type { Subject } from '../frame';

const COUNT = 5000;

const memberList: Subject = async ({ backend, newPage }) => {
  backend.reset();
  const all = backend.state.members;
  const model = all.at(-1)!;
  const joining = Array.from({ length: COUNT - all.length + backend.state.blocked.length }, (_, index) => ({
    ...model,
    id: `bench-${index}`,
    lastName: String(index),
  }));
  all.push(...joining);

  const page = await newPage();
  await enter(page, members.moderator);
  await open(page, 'CommMembers');
  await page.getByTestId('member-row').first().waitFor();
  const seen = await watchFrames(page, 'member-row');
  // The owner joined first, so his row is the last.
  const last = page.getByTestId('member-row').filter({ hasText: 'Ishaan Dravenholt' });
  while (!(await last.isVisible())) await wheel(page, 1500);
  const { mostRows } = await seen();
  await page.close();
  return [{ name: 'member rows in the page', app: [mostRows], atMost: 40 }];
};

export default memberList;
