import * as SecureStore from 'expo-secure-store';

import { secrets } from './secrets';

const read = jest.spyOn(SecureStore, 'getItemAsync');

test('a value is read once, and again after a failure', async () => {
  read.mockRejectedValueOnce(new Error('locked')).mockResolvedValueOnce('one');
  await expect(secrets.getItem('token')).rejects.toThrow('locked');
  expect(await Promise.all([secrets.getItem('token'), secrets.getItem('token')])).toEqual(['one', 'one']);
  expect(read).toHaveBeenCalledTimes(2);
});

test('who reads during a change gets its result', async () => {
  void secrets.setItem('token', 'two');
  expect(await secrets.getItem('token')).toBe('two');
  jest.spyOn(SecureStore, 'setItemAsync').mockRejectedValueOnce(new Error('not stored'));
  await expect(secrets.setItem('token', 'three')).rejects.toThrow('not stored');
  expect(await secrets.getItem('token')).toBe('two');
  void secrets.removeItem('token');
  expect(await secrets.getItem('token')).toBeNull();
});
