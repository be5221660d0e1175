import { act, render, screen } from '@testing-library/react-native';

import { createSignal, useSignal } from '@/lib/signal';

import { SendField } from './SendField';

jest.mock('react-native/Libraries/Components/TextInput/TextInput', () =>
  jest.requireActual('react-native/Libraries/Components/TextInput/TextInput'),
);
const { Commands } = jest.requireActual(
  'react-native/Libraries/Components/TextInput/RCTMultilineTextInputNativeComponent',
);

const draft = createSignal('');
/** What the phone shows in the field. */
let shown = '';

const Chat = () => <SendField accessibilityLabel="Message" value={useSignal(draft)} onChangeText={draft.set} />;

const field = () => screen.getByLabelText('Message').props;

/** Reports a change as an iPhone does: what the keyboard has inserted, unless it is a paste, and the whole text. */
async function report(change: string) {
  const [key, text = ''] = change.split('|');
  shown = text;
  await act(async () => {
    if (key) field().onKeyPress?.({ nativeEvent: { key } });
    field().onChange({ nativeEvent: { text, eventCount: 1 } });
  });
}

async function send(text: string) {
  await render(<Chat />);
  await report(`n|${text}`);
  await act(async () => draft.set(''));
}

beforeEach(() => {
  draft.set('');
  jest.useFakeTimers();
  jest.spyOn(Commands, 'setTextAndSelection').mockImplementation((...[, , text]) => void (shown = text as string));
});

test.each([
  ['the correction of a word', 'haan', ['hang|hang'], ''],
  ['the correction of the last word, as the keyboard closes', 'Ok haan', ['hang|Ok hang'], ''],
  ['a correction that only adds to the word', 'tomorro', ['tomorrow|tomorrow'], ''],
  ['letters behind a correction', 'haan', ['hang|hang', 'K|hangK'], 'K'],
  ['a letter behind the sent text', 'Ok haan', ['K|Ok haanK'], 'K'],
  ['first letters', 'haan', ['h|h', 'a|ha'], 'ha'],
  ['a paste', 'haan', ['|haan ji'], 'haan ji'],
  ['a suggestion', 'haan', ['The |The '], 'The '],
  ['a suggestion whose blank follows', 'haan', ['The|The', ' |The '], 'The '],
])('right after sending, an iPhone reports %s', async (_what, sent, changes, left) => {
  await send(sent);
  for (const change of changes) await report(change);
  expect([shown, field().text]).toEqual([left, left]);
});

test('a word that comes later stays', async () => {
  await send('haan');
  await act(async () => jest.advanceTimersByTime(300));
  await report('hang|hang');
  expect([shown, field().text]).toEqual(['hang', 'hang']);
});

test('iPhones measure the field again after a text that was not typed', async () => {
  await render(<Chat />);
  const before = field().nativeID;
  await report('n|haan');
  expect(field().nativeID).toBe(before);
  await act(async () => draft.set(''));
  expect(field().nativeID).not.toBe(before);
});
