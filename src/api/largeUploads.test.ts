import { diskUpload } from '@/platform/diskUpload';
import { tokenStorage } from '@/platform/tokenStorage';

import { onTokenRefused } from './session';

import { accountApi, type ApiResult, REQUEST_FAILED } from '.';

jest.mock('@/platform/diskUpload', () => ({ diskUpload: jest.fn() }));

type Sending = typeof diskUpload;

/** `send` replaces the upload from the disk. */
function upload(send: Sending, onProgress = () => {}) {
  jest.mocked(diskUpload).mockImplementationOnce(send);
  return new Promise<ApiResult>((done) => accountApi.uploadCourseVideo(new FormData(), onProgress, undefined, done));
}

test('an upload from the disk has the address, headers, progress and response of a form', async () => {
  await tokenStorage.setToken('authToken', 'mine');
  const onProgress = jest.fn();
  const send: Sending = async (_form, request) => {
    request.onProgress({ loaded: 1, total: 4 });
    return { status: 200, body: '{"videourl":"v","imageUrl":null}', headers: {} };
  };
  expect(await upload(send, onProgress)).toEqual({ status: 200, data: { videourl: 'v' } });
  expect(onProgress).toHaveBeenCalledWith({ loaded: 1, total: 4 });
  expect(jest.mocked(diskUpload).mock.lastCall![1]).toMatchObject({
    address: 'https://api.test/api/account/uploadcoursevideo',
    headers: { Authorization: 'mine', OS: 'ios', communityid: expect.any(String) },
  });
});

test('its refusals and stalls are those of a form; a refused token signs out', async () => {
  const signOut = jest.fn();
  onTokenRefused(signOut);
  const refusal = { status: 413, body: '{"message":"Too large"}', headers: {} };
  expect(await upload(async () => refusal)).toEqual({ status: 413, data: { message: 'Too large' } });
  expect(signOut).not.toHaveBeenCalled();
  await upload(async () => ({ status: 401, body: '', headers: {} }));
  expect(signOut).toHaveBeenCalledTimes(1);

  jest.useFakeTimers();
  const stalled = upload(
    (_form, { signal }) =>
      new Promise((_, reject) => signal!.addEventListener('abort', () => reject(new Error('aborted')))),
  );
  await jest.advanceTimersByTimeAsync(60_000);
  expect(await stalled).toEqual({ status: 500, data: REQUEST_FAILED });
  jest.useRealTimers();
});
