import { followField } from './sentField';

jest.mock('@/platform/os', () => ({ isIoS: false }));

beforeEach(() => void jest.useFakeTimers());

// Android keyboards report the key of a word that is being written after its text.
test.each([
  ['letters behind the sent text', 'Ok haan ', ['Ok haan K', 'Ok haan Ky'], 'Ky'],
  ['letters in the emptied field', 'haan', ['h', 'ha'], 'ha'],
  ['letters that follow an emptied field', 'haan', ['haanK', 'Ky'], 'Ky'],
])('right after sending, Android reports %s', (_what, sent, reports, left) => {
  const field = followField(sent);
  field.take('');
  expect(reports.map(field.onText).at(-1)).toBe(left);
});

test('the sent text stays away while a slow phone is typed on, and can be written again later', () => {
  const field = followField('haan');
  field.take('');
  for (const typed of ['K', 'Ky', 'Kya']) {
    jest.advanceTimersByTime(200);
    expect(field.onText(`haan${typed}`)).toBe(typed);
  }
  field.take('');
  jest.advanceTimersByTime(300);
  expect(field.onText('Kya hua')).toBe('Kya hua');
});
