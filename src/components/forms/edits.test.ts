import { createEdits } from './edits';

test('only what differs from the opened or the last saved value counts as changed', () => {
  const edits = createEdits();
  const seen = (now: unknown) => {
    edits.set('form', now, { name: undefined, links: [] });
    return [edits.isTouched.get(), edits.isChanged()];
  };
  expect(seen({ name: 'Asha', links: [] })).toEqual([true, true]);
  expect(seen({ name: '', links: [] })).toEqual([true, false]);

  const sent = { name: 'Asha', links: ['example.org'] };
  seen(sent);
  edits.markSaved();
  expect(seen(sent)).toEqual([false, false]);
  expect(seen({ ...sent, links: [] })).toEqual([true, true]);

  edits.forget('form');
  expect([edits.isTouched.get(), edits.isChanged()]).toEqual([false, false]);
});
