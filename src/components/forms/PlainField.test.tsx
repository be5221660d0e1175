import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import type { TextInputProps } from 'react-native';

import { createSlot } from '../overlays/slot';
import { PlainField } from './PlainField';

jest.mock('@gorhom/bottom-sheet', () => ({}));
jest.mock('../dialogs/DiscardDialog', () => ({}));
jest.mock('./LeaveGuard', () => ({}));
jest.mock('react-native/Libraries/Components/TextInput/TextInput', () =>
  jest.requireActual('react-native/Libraries/Components/TextInput/TextInput'),
);

const { Commands } = jest.requireActual(
  'react-native/Libraries/Components/TextInput/RCTSingelineTextInputNativeComponent',
);

const { Fill, Slot } = createSlot();

function Form() {
  const [text, setText] = useState('');
  return (
    <Fill>
      <PlainField accessibilityLabel="Name" value={text} onChangeText={setText} />
    </Fill>
  );
}

test('a keystroke in a dialog is not undone by its late value', async () => {
  const overwrite = jest.spyOn(Commands, 'setTextAndSelection').mockImplementation();
  await render(
    <>
      <Form />
      <Slot />
    </>,
  );
  const type = (text: string, eventCount: number) =>
    act(async () => screen.getByLabelText('Name').props.onChange({ nativeEvent: { text, eventCount } }));
  await type('a', 1);
  await type('ab', 2);
  expect(screen.getByLabelText('Name').props.text).toBe('ab');
  expect(overwrite.mock.calls.map(([, , text]) => text)).toEqual([]);
});

test.each<[string, TextInputProps, string, string]>([
  ['an e-mail address', { autoCapitalize: 'none', inputMode: 'email' }, 'asha@example.org ', 'asha@example.org'],
  [
    'a link',
    { autoCapitalize: 'none', keyboardType: 'url' },
    'Join here: https://a.test/b?c=1. Bye',
    'https://a.test/b?c=1',
  ],
  ['a link without a scheme', { autoCapitalize: 'none', inputMode: 'url' }, ' a.test ', 'a.test'],
  ['a price', { keyboardType: 'numeric' }, '१,४९९', '1,499'],
  ['a code', { inputMode: 'numeric' }, '१२३ ४५६ ', '123 456'],
  ['a password', { autoCapitalize: 'none', secureTextEntry: true }, ' a ', ' a '],
  ['a search', { autoCapitalize: 'none', returnKeyType: 'search' }, 'new ', 'new '],
  ['a name', {}, 'Asha ९ ', 'Asha ९ '],
])('a field for %s takes what phones type', async (_kind, props, typed, taken) => {
  const onChangeText = jest.fn();
  await render(<PlainField accessibilityLabel="Field" {...props} onChangeText={onChangeText} />);
  await fireEvent.changeText(screen.getByLabelText('Field'), typed);
  expect(onChangeText).toHaveBeenCalledWith(taken);
});
