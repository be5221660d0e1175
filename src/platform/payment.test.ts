import { AppState } from 'react-native';
import checkout from 'react-native-razorpay';

import { pay } from './payment';
import type { CheckoutOptions } from './types';

jest.mock('./os', () => ({ isIoS: false }));
jest.mock('react-native-razorpay', () => ({ __esModule: true, default: { open: jest.fn() } }));

const open = jest.mocked(checkout.open);
const order = { order_id: 'order' } as CheckoutOptions;
const appStateIs = (state: string) => (AppState.currentState = state as never);
let changeState: (state: 'background') => void;

beforeEach(() => {
  jest.useFakeTimers();
  open.mockReset();
  appStateIs('active');
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_event, listener) => {
    changeState = listener;
    return { remove() {} } as never;
  });
});

test('an open checkout has all the time it takes', async () => {
  let finish: (receipt: object) => void;
  open.mockReturnValue(new Promise((resolve) => (finish = resolve as never)));
  const result = pay(order);
  await jest.advanceTimersByTimeAsync(9000);
  changeState('background');
  await jest.advanceTimersByTimeAsync(900_000);
  finish!({ razorpay_payment_id: 'p' });
  expect(await result).toMatchObject({ outcome: 'paid', receipt: { razorpay_payment_id: 'p' } });
  expect(open).toHaveBeenCalledWith(order);
});

test('a checkout that never covers the app has not opened', async () => {
  open.mockReturnValue(new Promise(() => {}));
  const result = pay(order);
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await result).toEqual({ outcome: 'unopened' });
});

test('nothing is opened from the background', async () => {
  appStateIs('background');
  expect(await pay(order)).toEqual({ outcome: 'unopened' });
  expect(open).not.toHaveBeenCalled();
});
