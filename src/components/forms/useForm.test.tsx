import { act, render } from '@testing-library/react-native';

import { session } from '@/state/auth/session';
import { openKeptTexts } from '@/state/keptTexts';

import { type Form, useForm } from './useForm';

test('what was saved counts as saved, also after a switch to another community', async () => {
  let form!: Form<{ title: string }>;
  let answer = () => {};
  const done = jest.fn();
  function JobForm() {
    form = useForm({
      subject: 'Job',
      id: undefined,
      load: () => ({ title: '' }),
      send: () => new Promise<void>((resolve) => (answer = resolve)),
      done,
    });
    return null;
  }
  session.set({ member: 'me', commData: 'here' });
  const kept = openKeptTexts();
  await render(<JobForm />);
  await act(async () => form.change({ title: 'Quant' }));
  await act(async () => form.save());
  expect(kept.all().size).toBe(1);
  session.set({ member: 'me', commData: 'there' });
  await act(async () => answer());
  expect(done).not.toHaveBeenCalled();
  expect(kept.all().size).toBe(0);
});
