import { clearDeviceStorage } from '@/platform/tokenStorage';
import { session } from '@/state/auth/session';
import * as keptTexts from '@/state/keptTexts';

import { createFormState, type FormKind } from './formState';
import * as keptEntries from './keptEntries';

jest.mock('@/platform/hasFile', () => ({ hasFile: (uri: string) => !uri.includes('lost') }));

let { openRecords } = keptEntries;

/** Opens a form, which takes what was left behind. It edits a record unless `id` is undefined. */
function open<Values extends object>(values: Values, changes?: Partial<FormKind>) {
  const kind = { id: 'only', ...changes };
  const form = createFormState(values, kind, openRecords<Values>('job', kind));
  const close = form.open();
  const restored = form.restore();
  return { ...form, close, restored };
}

/** Ends the app after the longest pause between two writes, and starts it again. */
async function restart() {
  await jest.advanceTimersByTimeAsync(500);
  await keptTexts.loadKeptTexts();
  jest.isolateModules(() => {
    jest.doMock('@/state/keptTexts', () => keptTexts);
    ({ openRecords } = jest.requireActual<typeof keptEntries>('./keptEntries'));
  });
}

beforeEach(async () => {
  jest.useFakeTimers();
  keptTexts.dropKeptTexts();
  await clearDeviceStorage();
  session.set({ member: 'me', commData: '' });
});

test('a save makes the sent values the loaded ones, and what changed meanwhile stays unsaved', () => {
  const form = open({ title: 'Analyst', picture: '' });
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

test('a save of one part leaves the others unsaved', () => {
  const form = open({ monday: '9', tuesday: '9' });
  form.change({ monday: '10', tuesday: '11' });
  form.succeed(form.send(), undefined, { monday: '10:00' });
  expect([form.values(), form.unsaved()]).toEqual([{ monday: '10:00', tuesday: '11' }, 'edited']);
  form.change({ monday: '10:00', tuesday: '9' });
  expect(form.unsaved()).toBeUndefined();
});

test('a form takes what another one has saved, except where it is edited', () => {
  const form = open({ title: 'Analyst', place: 'Pune' });
  form.change({ title: 'Quant', place: 'Pune' });
  form.update({ title: 'Trader', place: 'Goa' });
  expect([form.values(), form.unsaved()]).toEqual([{ title: 'Quant', place: 'Goa' }, 'edited']);
});

test('a failed save leaves the entries unsaved, and a form in use takes no others', () => {
  const former = open({ title: '' });
  former.change({ title: 'Trader' });
  const form = open({ title: '' });
  form.change({ title: 'Quant' });
  former.close();
  form.fail(form.send(), false);
  expect([form.unsaved(), form.restore(), form.values().title]).toEqual(['edited', undefined, 'Quant']);
});

test.each<[stored: string, restored: string | undefined]>([
  ['299', '199'],
  ['199', undefined],
])('an edit that is taken back after an unanswered save is unsaved (%s is stored)', async (price, restored) => {
  const form = open({ price: '199' });
  form.change({ price: '299' });
  form.fail(form.send(), true);
  form.change({ price: '199' });
  expect(form.unsaved()).toBe('edited');
  await restart();
  expect(open({ price }).restored?.values.price).toBe(restored);
});

test('a field that empties takes the next entry, and gives room to a failed one once that is sent', () => {
  const form = open({ text: '' }, { empties: true, id: undefined });
  form.change({ text: 'First' });
  const first = form.send();
  expect([form.values().text, form.unsaved()]).toEqual(['', undefined]);
  form.change({ text: 'Second' });
  expect(form.unsaved()).toBe('edited');
  form.fail(first, false);
  expect(form.restore()).toBeUndefined();
  form.interrupt({ text: 'An older one, to be changed' });
  expect(form.restore()).toBeUndefined();
  form.load({ text: '' });
  expect([form.restore()?.values.text, form.unsaved()]).toEqual(['First', 'edited']);
  form.succeed(form.send());
  expect(form.restore()?.values.text).toBe('Second');
});

describe('the next form finds what was', () => {
  type Typed = ReturnType<typeof open<{ title: string }>>;
  const leaveAndEnd = (end: (form: Typed, sent: ReturnType<Typed['send']>) => void) => (form: Typed) => {
    const sent = form.send();
    form.close();
    end(form, sent);
  };

  test.each<[what: string, act: (form: Typed) => void, title: string | undefined, mayBeSent?: boolean]>([
    ['typed', () => {}, 'Quant'],
    ['removed with its screen', (form) => form.close(), 'Quant'],
    ['being sent', (form) => void form.send(), 'Quant', true],
    ['sent without an answer', (form) => form.fail(form.send(), true), 'Quant', true],
    [
      'sent without an answer, and changed since',
      (form) => {
        form.fail(form.send(), true);
        form.change({ title: 'Trader' });
      },
      'Trader',
    ],
    ['refused', (form) => form.fail(form.send(), false), 'Quant'],
    ['refused after the form was left', leaveAndEnd((form, sent) => form.fail(sent, false)), 'Quant'],
    ['not saved', (form) => form.succeed(form.send()), undefined],
    ['not saved after the form was left', leaveAndEnd((form, sent) => form.succeed(sent)), undefined],
    [
      'not discarded',
      (form) => {
        form.discard();
        form.close();
        form.change({ title: 'Uploaded late' });
      },
      undefined,
    ],
  ])('%s', async (_what, act, title, mayBeSent = false) => {
    const form = open({ title: '' }, { id: undefined });
    form.change({ title: 'Quant' });
    act(form);
    await restart();
    const { restored } = open({ title: '' }, { id: undefined });
    expect([restored?.values.title, restored?.alike !== undefined]).toEqual([title, mayBeSent]);
  });
});

test('a new record comes back with what was chosen, not with the defaults of its former form', () => {
  const blank = { title: '', place: 'Pune', premium: false };
  const form = open(blank, { id: undefined });
  // After a first one was sent, its choices stay for the next.
  form.load({ ...blank, premium: true });
  form.change({ ...form.values(), title: 'Quant' });
  form.close();
  const { restored } = open({ ...blank, place: 'Goa' }, { id: undefined });
  expect(restored?.values).toEqual({ title: 'Quant', place: 'Goa', premium: true });
});

test('account numbers and codes are not on the device', async () => {
  const secret = open({ account: '' }, { staysInMemory: true });
  secret.change({ account: '1234' });
  secret.close();
  expect(open({ account: '' }, { staysInMemory: true }).restored?.values).toEqual({ account: '1234' });
  open({ code: '' }, { isFleeting: true }).change({ code: '1234' });
  await restart();
  expect(open({ account: '' }).restored).toBeUndefined();
});

test('entries come back over the record as it is now, without files that are gone', async () => {
  const lost = { uri: 'file:///lost' };
  const photo = { uri: 'file:///there' };
  const stored = { title: 'Analyst', place: 'Pune', at: new Date(0), feeds: ['a'], cover: 'a.png', photos: [lost] };
  const form = open<typeof stored & { files: object[] }>({ ...stored, files: [] });
  const at = new Date(1);
  form.change({
    ...stored,
    title: 'file: Quant',
    place: 'Nashik',
    at,
    cover: lost.uri,
    photos: [],
    files: [lost, photo],
  });
  await restart();
  const now = { ...stored, place: 'Goa', feeds: ['b'], files: [] };
  const expected = { ...now, title: 'file: Quant', place: 'Nashik', at, photos: [], files: [photo] };
  expect(open<object>(now).restored?.values).toEqual(expected);
});

test.each(['only', undefined])('what an update of the app keeps in another form is left out (%s)', async (id) => {
  const before = { title: '', feeds: '', days: '', city: null, at: null, picture: 'a.png' };
  const edits = { title: 'Quant', feeds: 'Markets', days: '30', city: 'Pune', at: new Date(1), picture: undefined };
  open<object>(before, { id }).change(edits);
  await restart();
  const now = { ...before, feeds: [], days: 7, more: [] };
  expect(open<object>(now, { id }).restored?.values).toEqual({ ...now, ...edits, feeds: [] });
});

test('what an earlier version of the app has kept, without unanswered saves, comes back', () => {
  keptTexts.openKeptTexts().keep('job#0.1', { values: { title: 'Quant' }, loaded: { title: '' } });
  expect(open({ title: '' }).restored?.values).toEqual({ title: 'Quant' });
});

test('what can wait is left without a question until it is changed', async () => {
  const kind = { id: undefined, canWait: true };
  const former = open({ title: '' }, kind);
  former.change({ title: 'Gold' });
  expect(former.unsaved()).toBe('edited');
  await restart();
  const form = open({ title: '' }, kind);
  const titles = ['Gold', 'Silver', 'Gold', ''];
  const answers = titles.map((title) => {
    form.change({ title });
    return form.unsaved();
  });
  expect(answers).toEqual([undefined, 'edited', undefined, undefined]);
});
