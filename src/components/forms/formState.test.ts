import { createFormState } from './formState';

test('a save makes the sent values the loaded ones, and what changed meanwhile stays unsaved', () => {
  const form = createFormState({ title: 'Analyst', picture: '' });
  expect(form.unsaved()).toBeUndefined();
  form.change({ title: 'Quant', picture: '' });
  expect(form.unsaved()).toBe('edited');
  const sent = form.send();
  expect(form.unsaved()).toBe('sending');
  form.change({ title: 'Quant', picture: 'late.png' });
  form.succeed(sent);
  expect(form.unsaved()).toBe('edited');
  form.change({ title: 'Quant', picture: '' });
  expect(form.unsaved()).toBeUndefined();

  form.change({ title: ' Trader ', picture: '' });
  form.succeed(form.send(), { title: 'Trader', picture: '' });
  expect([form.values().title, form.unsaved()]).toEqual(['Trader', undefined]);
});

test('a failed save leaves the entries unsaved, and a form in use takes no others', () => {
  const form = createFormState({ title: '' });
  form.change({ title: 'Quant' });
  form.send();
  form.fail();
  expect(form.unsaved()).toBe('edited');
  expect(form.restore({ title: 'Trader' })).toBe(false);
  expect(form.values().title).toBe('Quant');
});

test('a field that empties takes the next entry, and gives room to a failed one once that is sent', () => {
  const form = createFormState({ text: '' }, { empties: true });
  form.change({ text: 'First' });
  const first = form.send();
  expect([form.values().text, form.unsaved()]).toEqual(['', undefined]);
  form.change({ text: 'Second' });
  expect(form.unsaved()).toBe('edited');
  form.fail();
  expect(form.restore(first)).toBe(false);
  form.succeed(form.send());
  expect(form.restore(first)).toBe(true);
  expect([form.values().text, form.unsaved()]).toEqual(['First', 'edited']);
});
