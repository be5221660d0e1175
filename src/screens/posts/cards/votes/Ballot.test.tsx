import { render, screen } from '@testing-library/react-native';
import { Pressable } from 'react-native';
import { Provider } from 'react-redux';

import type { Activity } from '@/api/records';
import { store } from '@/state/store';

import { MessagePollVoted } from './MessagePollVoted';

type Element = ReturnType<typeof screen.getByText>;

/** The view that gets a touch on a phone: the innermost one that asks for it. */
const responderOf = (element: Element | null): Element | null =>
  !element || element.props.onStartShouldSetResponder?.() ? element : responderOf(element.parent);

test('a tap on an option of a re-shared poll reaches neither the option nor the card', async () => {
  const poll = { activity_id: 'a', media: [{ options: [{ option_id: 1, option: 'Tea', count: 0 }] }] } as Activity;
  await render(
    <Provider store={store}>
      <Pressable testID="card">
        <MessagePollVoted item={poll} place="a" isShare />
      </Pressable>
    </Provider>,
  );
  expect(screen.getByRole('button', { name: 'Tea' })).toBeDisabled();
  expect(responderOf(screen.getByText('Tea'))?.props.testID).not.toBe('card');
});
