import { createFormState } from './formState';

test('a save makes the sent values the loaded ones, and what changed meanwhile stays unsaved', () => {
  const form = createFormState({ title: 'Analyst', picture: '' });
  expect(form.unsaved()).toBeUndefined();
  form.change({ title: 'Quant', picture: '' });
  expect(form.unsaved()).toBe('edited');
  form.send();
  expect(form.unsaved()).toBe('sending');
  form.change({ title: 'Quant', picture: 'late.png' });
  form.succeed();
  expect(form.unsaved()).toBe('edited');
  form.change({ title: 'Quant', picture: '' });
  expect(form.unsaved()).toBeUndefined();

  form.change({ title: ' Trader ', picture: '' });
  form.send();
  form.succeed({ title: 'Trader', picture: '' });
  expect([form.values().title, form.unsaved()]).toEqual(['Trader', undefined]);
});

test('a failed save leaves the entries unsaved, and a form in use takes no others', () => {
  const form = createFormState({ title: '' });
  form.change({ title: 'Quant' });
  form.send();
  expect(form.fail()).toEqual({ title: 'Quant' });
  expect(form.unsaved()).toBe('edited');
  expect(form.restore({ title: 'Trader' })).toBe(false);
  expect(form.values().title).toBe('Quant');
});
