import { createFormState } from './formState';

test('a save makes the sent values the loaded ones, and what changed meanwhile stays unsaved', () => {
  const form = createFormState({ title: 'Analyst', picture: '' });
  expect(form.unsaved()).toBeUndefined();
  form.change({ title: 'Quant', picture: '' });
  expect(form.unsaved()).toBe('edited');
  const sent = form.send().values;
  expect(form.unsaved()).toBe('sending');
  form.change({ title: 'Quant', picture: 'late.png' });
  form.succeed(sent);
  expect(form.unsaved()).toBe('edited');
  form.change({ title: 'Quant', picture: '' });
  expect(form.unsaved()).toBeUndefined();

  form.change({ title: ' Trader ', picture: '' });
  form.succeed(form.send().values, { title: 'Trader', picture: '' });
  expect([form.values().title, form.unsaved()]).toEqual(['Trader', undefined]);
});

test('a failed save leaves the entries unsaved, and a form in use takes no others', () => {
  const form = createFormState({ title: '' });
  form.change({ title: 'Quant' });
  form.send();
  form.fail();
  expect(form.unsaved()).toBe('edited');
  expect(form.restore({ values: { title: 'Trader' }, loaded: { title: '' } })).toBe(false);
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
  form.succeed(form.send().values);
  expect(form.restore(first)).toBe(true);
  expect([form.values().text, form.unsaved()]).toEqual(['First', 'edited']);
});

test('entries come back over the record as it is now', () => {
  const loaded = { title: 'Analyst', place: 'Pune', feeds: ['a'] };
  const form = createFormState({ title: 'Analyst', place: 'Goa', feeds: ['b'] });
  expect(form.restore({ loaded, values: { title: 'Quant', place: 'Nashik', feeds: ['a'] } })).toBe(true);
  expect(form.values()).toEqual({ title: 'Quant', place: 'Goa', feeds: ['b'] });
});
