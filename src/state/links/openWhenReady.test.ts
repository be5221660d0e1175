import { session, signOut } from '../auth/session';
import { openWhenReady, useMarkHomeReady } from './openWhenReady';

jest.mock('react', () => ({ ...jest.requireActual('react'), useEffect: (effect: () => void) => effect() }));

test('a pending link opens on the home after sign-in, but never for another member', () => {
  jest.useFakeTimers();
  const [dropped, opened] = [jest.fn(), jest.fn()];
  openWhenReady(dropped);
  session.set({ member: 'first', commData: '' });
  signOut();
  session.set({ member: 'second', commData: '' });
  openWhenReady(opened);
  // As a switch of the community does.
  session.set(undefined);
  session.set({ member: 'second', commData: 'chosen' });
  useMarkHomeReady();
  jest.runAllTimers();
  expect(dropped).not.toHaveBeenCalled();
  expect(opened).toHaveBeenCalledTimes(1);
});
