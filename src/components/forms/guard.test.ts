import { createGuard, leaveAll, type Unsaved } from './guard';

const stops: (() => void)[] = [];

afterEach(() => stops.splice(0).forEach((stop) => stop()));

function screenWith(unsaved: Unsaved | undefined, removeOthers = () => {}) {
  const guard = createGuard();
  const removed = jest.fn(removeOthers);
  const discard = jest.fn();
  stops.push(guard.watch('form', () => unsaved, discard));
  return { guard, removed, discard, leave: () => guard.ask(removed) };
}

test.each<[above: Unsaved, below: Unsaved | undefined, asksAgain: boolean]>([
  ['edited', 'edited', false],
  ['edited', 'sending', false],
  ['uploading', 'edited', false],
  ['sending', 'sending', false],
  ['sending', 'edited', true],
  ['sending', undefined, false],
])('an action that removes an %s form above one that is %s', (above, below, asksAgain) => {
  const lower = screenWith(below);
  const upper = screenWith(above, lower.leave);
  upper.leave();
  expect([upper.removed, upper.discard].flatMap(({ mock }) => mock.calls)).toEqual([]);
  upper.guard.question.get()!.leave();
  expect(upper.discard).toHaveBeenCalledTimes(1);
  expect(lower.removed).toHaveBeenCalledTimes(asksAgain ? 0 : 1);
  expect(lower.discard).toHaveBeenCalledTimes(below && !asksAgain ? 1 : 0);
  expect(!!lower.guard.question.get()).toBe(asksAgain);

  // What was agreed to ends with the action.
  const later = screenWith('edited');
  later.leave();
  expect(later.removed).not.toHaveBeenCalled();
});

test('what is unsaved on a sheet counts for its screen, until the sheet closes', () => {
  const screen = createGuard();
  const sheet = createGuard(screen);
  const unwatch = sheet.watch('note', () => 'edited');
  expect(screen.state.get()).toBe('edited');
  unwatch();
  expect([screen.state.get(), sheet.state.get()]).toEqual([undefined, undefined]);
});

test('what closes all screens goes on once each that has anything unsaved has agreed, from the top', () => {
  const leave = jest.fn();
  const [lower, upper] = [createGuard(), createGuard()];
  stops.push(
    lower.watch('form', () => 'edited'),
    upper.watch('form', () => 'sending'),
  );
  leaveAll(leave);
  expect(lower.question.get()).toBeUndefined();
  upper.question.get()!.leave();
  expect(leave).not.toHaveBeenCalled();
  lower.question.get()!.leave();
  expect(leave).toHaveBeenCalledTimes(1);
});

test('leaving all goes on once what it asks about is saved, and asks on the sheet itself', () => {
  const leave = jest.fn();
  const sheet = createGuard(createGuard());
  let unsaved: Unsaved | undefined = 'sending';
  stops.push(sheet.watch('form', () => unsaved));
  leaveAll(leave);
  expect(sheet.question.get()).toBeDefined();
  unsaved = undefined;
  sheet.refresh();
  expect(leave).toHaveBeenCalledTimes(1);
});
