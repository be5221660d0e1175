import { act, render } from '@testing-library/react-native';

import { session } from '@/state/auth/session';
import { dropKeptTexts, openKeptTexts } from '@/state/keptTexts';
import { cleared, store } from '@/state/store';

import { type Form, useForm } from './useForm';

let answer: Record<'resolve' | 'reject', (reply?: object) => void>;
const done = jest.fn(() => 'Job saved');

function setUp(id?: string) {
  let form!: Form<{ title: string }>;
  function JobForm() {
    form = useForm({
      subject: 'Job',
      id,
      load: () => ({ title: '' }),
      send: () => new Promise<object | undefined>((resolve, reject) => (answer = { resolve, reject })),
      done,
    });
    return null;
  }
  return { form: () => form, JobForm };
}

// It also ends the timer of the next write, which would keep the test's process open.
afterEach(dropKeptTexts);

const HERE = { member: 'me', commData: 'here' };
const REFUSAL = { message: 'Not allowed' };

test.each<[change: string, next: typeof HERE, end: keyof typeof answer, told: string, isDone: boolean, kept: number]>([
  ['another community was opened', { ...HERE, commData: 'there' }, 'resolve', 'Job: Sent', false, 0],
  ['another community was opened', { ...HERE, commData: 'there' }, 'reject', 'Job: Not allowed', false, 1],
  ['the same one was opened again', { ...HERE }, 'resolve', 'Job saved', true, 0],
  ['somebody else has signed in', { ...HERE, member: 'other' }, 'reject', '', false, 1],
])('after %s (%j), a save that ends with %s says "%s"', async (_change, next, end, told, isDone, count) => {
  session.set({ ...HERE });
  const kept = openKeptTexts();
  done.mockClear();
  store.dispatch(cleared());
  const { form, JobForm } = setUp();
  const { unmount } = await render(<JobForm />);
  await act(async () => form().change({ title: 'Quant' }));
  await act(async () => form().save());
  expect(kept.all().size).toBe(1);
  await unmount();
  session.set(next);
  await act(async () => answer[end](REFUSAL));
  expect(store.getState().optimizeSlice.snackBarText).toBe(told);
  expect(done).toHaveBeenCalledTimes(Number(isDone));
  expect(kept.all().size).toBe(count);
});

test('what was saved fills open forms in its own community alone', async () => {
  session.set({ ...HERE });
  const [former, next] = [setUp('only'), setUp('only')];
  const { unmount } = await render(<former.JobForm />);
  await act(async () => former.form().change({ title: 'Quant' }));
  await act(async () => former.form().save());
  await unmount();
  session.set({ ...HERE, commData: 'there' });
  await render(<next.JobForm />);
  await act(async () => answer.resolve());
  expect(next.form().values.title).toBe('');
});
