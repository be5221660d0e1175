import { accountApi } from '@/api';
import { clients } from '@/api/clients';
import { tokenStorage } from '@/platform/tokenStorage';

import { endSignIn } from './endSignIn';
import { session } from './session';

const complete = { authtoken: 'token', userID: 'me', chatToken: 'chat', userFn: 'Kabir' };

async function verify(status: number, data: object | string) {
  const answer = { data, status, statusText: '', headers: {} };
  clients.apiClient.defaults.adapter = async (config) => {
    if (status === 200) return { ...answer, config };
    throw Object.assign(new Error('refused'), { config, response: answer });
  };
  const code = { email: 'a@example.com', hash: 'h', otp: '123456' };
  return new Promise((resolve) =>
    accountApi.verifyEmailOTP(code, (result) =>
      resolve(endSignIn(result, { failure: 'OTP verification failed!', isByEmail: true }).catch((problem) => problem)),
    ),
  );
}

const stored = () => Promise.all(['authToken', 'userToken', 'emailLogin'].map(tokenStorage.fetchToken));

test('only a complete response signs in; an incomplete one leaves no token', async () => {
  session.set({ member: null, commData: '' });
  for (const [status, reply, message] of [
    [400, { message: 'Wrong code' }, 'Wrong code'],
    [500, '', 'OTP verification failed!'],
    [200, '', 'OTP verification failed!'],
    [200, { ...complete, userID: undefined }, 'OTP verification failed!'],
    [200, { ...complete, chatToken: '' }, 'OTP verification failed!'],
  ] as const) {
    expect(await verify(status, reply)).toBe(message);
    expect(await stored()).toEqual([null, null, null]);
    expect(session.get()?.member).toBeNull();
  }

  // Leftovers of another member on a device that lost its secure storage.
  await tokenStorage.setToken('userToken', 'other');
  await tokenStorage.setToken('userProfilePic', 'other.jpg');
  expect(await verify(200, complete)).toBeUndefined();
  expect(await stored()).toEqual(['token', 'me', 'true']);
  expect(await tokenStorage.fetchToken('userProfilePic')).toBeNull();
  expect(session.get()?.member).toBe('me');
});

test.each([
  ['userFirstName', 'me', undefined],
  ['authToken', null, 'OTP verification failed!'],
  ['chatToken', null, 'Please try again!'],
])('when %s cannot be stored, the signed-in member is %s', async (failing, member, message) => {
  session.set({ member: null, commData: '' });
  const setToken = jest.spyOn(tokenStorage, 'setToken').mockImplementation(async (key) => key !== failing);
  const problem = await verify(200, complete);
  setToken.mockRestore();
  expect(problem).toBe(message);
  expect(session.get()?.member).toBe(member);
});
