import { act, render, screen } from '@testing-library/react-native';
import { useState } from 'react';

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
