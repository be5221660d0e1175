import { button, enter, members, open } from '../../e2e/app';
import { watchFrames, wheel } from '../../e2e/helpers/measure';
import { numberGroups } from '../../sample-backend/catalog/area';
import { inTurns, type Subject } from '../frame';

const COUNT = 2000;

const catalog: Subject = async ({ backend, newPage }) => {
  const page = await newPage();
  await enter(page, members.reader);

  numberGroups(backend.state, COUNT);
  const groups = backend.state.automationGroups;

  async function openList(count: number) {
    backend.state.automationGroups = groups.slice(0, count);
    const start = performance.now();
    await open(page, 'WhatsappAndTelegramOfferings');
    await button(page, 'Study circle 1').waitFor();
    return performance.now() - start;
  }
  const opening = (count: number) => async () => {
    const time = await openList(count);
    await button(page, 'Back').click();
    await page.getByTestId('offering-card').first().waitFor({ state: 'detached' });
    return time;
  };
  const [long = [], short = []] = await inTurns(opening(COUNT), opening(20));

  await openList(COUNT);
  const seen = await watchFrames(page, 'offering-card');
  while (!(await button(page, `Study circle ${COUNT}`).isVisible())) await wheel(page, 3000);
  const { mostRows } = await seen();
  await page.close();
  return [
    { name: '2,000 offerings open, against 20', unit: 'ms', app: long, against: short, atMost: 1.2 },
    { name: 'offering cards in the page', app: [mostRows], atMost: 40 },
  ];
};

export default catalog;
