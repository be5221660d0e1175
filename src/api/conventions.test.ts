import AsyncStorage from '@react-native-async-storage/async-storage';
import { AxiosError, type InternalAxiosRequestConfig } from 'axios';
import { Paths } from 'expo-file-system';
import * as SecureStore from 'expo-secure-store';

import { fileForm } from '@/platform/fileForm';
import { tokenStorage } from '@/platform/tokenStorage';

import { onChange } from './changes';
import { clients } from './clients';
import { NO_ROOM } from './endpoint';
import { onTokenRefused } from './session';

import {
  accountApi,
  type ApiResult,
  asPromise,
  communityApi,
  errorMessage,
  failWith,
  forSpaces,
  isUnanswered,
  isUnknown,
  NO_CONNECTION,
  ownMessage,
  REQUEST_FAILED,
} from '.';

const requests: InternalAxiosRequestConfig[] = [];
const signOut = jest.fn();

/** Mocks every client's response; no status simulates a network error. */
function answer(status?: number, data?: unknown, meanwhile?: () => Promise<unknown>) {
  for (const client of Object.values(clients)) {
    client.defaults.adapter = async (config) => {
      requests.push(config);
      await meanwhile?.();
      const response = status ? { status, data, statusText: '', headers: {}, config } : undefined;
      if (response && response.status < 300) return response;
      throw new AxiosError('failed', response ? undefined : 'ERR_NETWORK', config, undefined, response);
    };
  }
}

const result = <Q, S>(fn: (body: Q, done: (result: ApiResult<S>) => void) => void, body: Q) =>
  new Promise<ApiResult<S>>((resolve) => fn(body, resolve));

const failed = { status: 500, data: REQUEST_FAILED };
const otp = { pn: '+91555', sec: 's', otp: '123456', cc: '91', reqType: 'login' } as const;

beforeEach(async () => {
  requests.length = 0;
  signOut.mockClear();
  onTokenRefused(signOut);
  await AsyncStorage.clear();
  await tokenStorage.setToken('authToken', 'now');
});
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

test.each([
  ['a body', 404, { message: 'gone' }, { status: 404, data: { message: 'gone' } }, { message: 'gone' }],
  ['an empty record', 400, {}, { status: 400, data: {} }, {}],
  ['an empty body', 503, '', { status: 503, data: REQUEST_FAILED }, REQUEST_FAILED],
  ['an HTML page', 502, '<html>Bad Gateway</html>', { status: 502, data: REQUEST_FAILED }, REQUEST_FAILED],
  ['an HTML page and status 200', 200, '\n<!doctype html><p>Maintenance', failed, REQUEST_FAILED],
  ["a gateway's plain text", 503, 'upstream connect error', { status: 503, data: REQUEST_FAILED }, REQUEST_FAILED],
  ['a null field', 400, { message: null }, { status: 400, data: {} }, {}],
  ['no network', undefined, undefined, { status: 500, data: NO_CONNECTION }, NO_CONNECTION],
  ['a refused token', 401, { message: 'expired' }, failed, REQUEST_FAILED],
])('a failure with %s reaches both callback and promise callers', async (_name, status, body, called, rejected) => {
  answer(status, body);
  expect(await result(accountApi.fetchUserBalance, {})).toEqual(called);
  await expect(asPromise(accountApi.fetchUserBalance, {})).rejects.toEqual(called);
  await expect(communityApi.getInterests()).rejects.toEqual(rejected);
  expect(await accountApi.verifyEmail({ email: 'a@b.in' })).toEqual(called);
});

test.each([
  [{ status: 500, data: NO_CONNECTION }, NO_CONNECTION, NO_CONNECTION],
  [{ status: 500, data: NO_CONNECTION, message: 'Not loaded' }, NO_CONNECTION, NO_CONNECTION],
  [NO_CONNECTION, NO_CONNECTION, NO_CONNECTION],
  [REQUEST_FAILED, 'Not saved', 'Own text'],
  [{ message: 'Too late' }, 'Too late', 'Own text'],
  [new Error('x is undefined'), 'Not saved', 'Own text'],
])('%j is reported as "%s", or as "%s" by a screen with its own text', (reason, message, own) => {
  expect(errorMessage(reason, 'Not saved')).toBe(message);
  expect(ownMessage(reason, 'Own text')).toBe(own);
});

test.each([
  ['a refusal with a reason', 400, { message: 'gone' }, false],
  ['a refusal without a body', 500, '', false],
  ["a gateway's error", 502, '<html>Bad Gateway</html>', true],
  ['a page from another server', 200, '<html>Log in to this network', true],
  ['no network', undefined, undefined, true],
])('%s: was the backend silent?', async (_name, status, body, expected) => {
  answer(status, body);
  expect(isUnanswered(await result(accountApi.fetchUserBalance, {}))).toBe(expected);
});

test.each<[name: string, status: number | undefined, code: string | undefined, hasLeft: boolean, isUnknown: boolean]>([
  ['a dead line', undefined, 'ERR_NETWORK', false, false],
  ['a line that breaks after the sending', undefined, 'ERR_NETWORK', true, true],
  ['no answer in time', undefined, 'ECONNABORTED', true, true],
  ['no connection in time', undefined, 'ECONNABORTED', false, false],
  ['a gateway without an answer', 502, undefined, true, true],
  ['a gateway that gave up', 504, undefined, true, true],
  ['a backend that takes nothing', 503, undefined, true, false],
  ['a backend that fails', 500, undefined, true, false],
  ['a refusal', 400, undefined, true, false],
])('%s: may a change have been made?', async (_name, status, code, hasLeft, expected) => {
  for (const client of Object.values(clients)) {
    client.defaults.adapter = async (config) => {
      if (hasLeft) config.onUploadProgress?.({ loaded: 1 } as never);
      const response = status ? { status, data: '', statusText: '', headers: {}, config } : undefined;
      throw new AxiosError('failed', code, config, undefined, response);
    };
  }
  const reasonOf = (request: Promise<unknown>) => request.catch((reason: unknown) => reason);
  const change = () => communityApi.createPoll({} as never);
  const ends = [
    await reasonOf(change()),
    await reasonOf(asPromise(accountApi.sendEmailToChannel, {} as never)),
    await reasonOf(change().catch((reason) => failWith(reason, 'Not created'))),
  ];
  expect(ends.map(isUnknown)).toEqual([expected, expected, expected]);
  const reported = jest.fn();
  onChange(reported);
  await reasonOf(asPromise(accountApi.saveNewService, {} as never));
  expect(reported.mock.calls).toEqual(expected ? [[['products', 'services'], undefined]] : []);
  expect(isUnknown(await reasonOf(communityApi.getInterests()))).toBe(false);
});

test.each([
  ['plain text', 'ok', 'ok'],
  ['falsy values', { a: 0, b: '', c: false, d: null }, { a: 0, b: '', c: false }],
  ['nested nulls', { data: { list: [{ url: null, id: 1 }] } }, { data: { list: [{ id: 1 }] } }],
])('a response with %s succeeds, without its null properties', async (_name, body, expected) => {
  answer(200, body);
  expect(await communityApi.getInterests()).toStrictEqual(expected);
});

test('a 401 signs out the member whose token was refused, and nobody else', async () => {
  answer(401);
  await result(accountApi.fetchUserBalance, {});
  expect(signOut).toHaveBeenCalledTimes(1);

  await result(accountApi.sendNotificationAcknowledgement, {} as never);
  answer(401, undefined, () => tokenStorage.setToken('authToken', 'of the next member'));
  await result(accountApi.fetchUserBalance, {});
  expect(signOut).toHaveBeenCalledTimes(1);
});

test('the sign-in token is stored before the callback runs, or the sign-in fails', async () => {
  answer(200, { authtoken: 't', userID: 'u' });
  await result(accountApi.verifyOTP, otp);
  await result(accountApi.fetchUserBalance, {});
  expect(requests.at(-1)!.headers.get('Authorization')).toBe('t');

  jest.spyOn(SecureStore, 'setItemAsync').mockRejectedValue(new Error('not stored'));
  answer(200, { authtoken: 'other', userID: 'u' });
  const freeSpace = jest.spyOn(Paths, 'availableDiskSpace', 'get');
  for (const [free, data] of [
    [5e9, REQUEST_FAILED],
    [0, NO_ROOM],
  ] as const) {
    freeSpace.mockReturnValue(free);
    expect(await result(accountApi.verifyOTP, otp)).toEqual({ status: 500, data });
  }
  expect(clients.apiClient.defaults.headers.common.Authorization).toBe('t');
});

test('without device storage nothing is sent and nobody is signed out', async () => {
  answer(200, {});
  await tokenStorage.removeToken('authToken');
  jest.spyOn(SecureStore, 'getItemAsync').mockRejectedValue(new Error('locked'));
  expect(await result(accountApi.fetchUserBalance, {})).toEqual(failed);
  expect(requests).toHaveLength(0);
  expect(signOut).not.toHaveBeenCalled();
});

test('a request carries auth, community and device headers; JSON keeps null and drops undefined', async () => {
  answer(200, {});
  await result(accountApi.fetchChannelDetailsFromRefCode, { refCode: 'abc', shared_by_ref_code: undefined });
  const [{ headers, data, timeout }] = requests as [InternalAxiosRequestConfig];
  expect(headers.toJSON()).toMatchObject({
    Authorization: 'now',
    'Content-Type': 'application/json',
    OS: 'ios',
    MODE: 'MOBILE_APP',
    RESTRICTLOGINS: 'enabled',
    communityid: expect.stringMatching(/^[0-9a-f]{24}$/),
    platform: 'ios',
    APPVERSION: '0.9.5',
    APPPACKAGENAME: 'com.dez.tnbdkwqxe',
    APPVERSIONCODE: '18',
    ISDRIPONMOBILEAPP: 'true',
    DEVICEID: 'this-phone',
  });
  expect(data).toBe('{"refCode":"abc"}');
  expect(timeout).toBe(60_000);

  await tokenStorage.removeToken('authToken');
  await communityApi.createPoll({ expiry: null } as never);
  expect(requests[1]!.data).toBe('{"expiry":null}');
  expect(requests[1]!.headers.has('Authorization')).toBe(false);
});

test('dictated texts are sent without the characters that iPhones leave in them', async () => {
  answer(200, {});
  await communityApi.createPoll({ question: 'Tea \uFFFCor coffee?' } as never);
  expect(requests[0]!.data).toBe('{"question":"Tea or coffee?"}');
});

test('an upload is sent as multipart form data, with hours to spare', async () => {
  answer(200, {});
  const form = await fileForm({ uri: 'file:///a.png', name: 'a.png', type: 'image/png' });
  await result(accountApi.uploadChannelLogo, form);
  const [{ headers, data, timeout }] = requests as [InternalAxiosRequestConfig];
  expect(data).toBe(form);
  expect(headers.getContentType()).not.toContain('json');
  expect(timeout).toBeGreaterThan(3_600_000);
});

test('an upload fails after 60 seconds without progress, but has longer to be stored', async () => {
  jest.useFakeTimers();
  const sent = new Promise<InternalAxiosRequestConfig>((resolve) => {
    clients.multipartApiClient.defaults.adapter = (config) => {
      resolve(config);
      return new Promise((_, reject) => config.signal!.addEventListener!('abort', () => reject(new Error('aborted'))));
    };
  });
  const [onProgress, done] = [jest.fn(), jest.fn()];
  accountApi.uploadCourseFile(new FormData(), onProgress, undefined, done);
  const { onUploadProgress } = await sent;
  for (const loaded of [1, 2, 3]) {
    await jest.advanceTimersByTimeAsync(59_000);
    onUploadProgress!({ loaded } as never);
  }
  expect(onProgress).toHaveBeenCalledTimes(3);
  // The server needs minutes to store a large video.
  onUploadProgress!({ loaded: 300_000_000, total: 300_000_000 } as never);
  await jest.advanceTimersByTimeAsync(359_000);
  expect(done).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1000);
  expect(done).toHaveBeenCalledWith(failed);
});

test('endpoints with non-standard results', async () => {
  answer(403, { active_logins: 3, limit: 2 });
  await expect(communityApi.fetchCohort({ refCode: 'c', mode: 'mobile' })).rejects.toMatchObject({
    status: 403,
    data: { limit: 2 },
  });
  expect(await accountApi.deleteChannel({} as never, 'zove_group')).toEqual({ status: 403, message: undefined });

  answer(200, { message: 'done', data: 1 });
  const post = { activity_id: 'a', foreign_id: 'f', community_id: 'c', space_id: 's' };
  expect(await forSpaces(true, 'pinPostOnFeed')(post)).toBe('done');
  expect(requests.at(-1)!.url).toBe('/api/community/v2/activity/post/pin');

  answer(200, '');
  expect(await communityApi.getAllPublicOfferings(null, {} as never)).toMatchObject({ status: 200 });
  answer(401);
  expect(await communityApi.getAllPublicOfferings(null, {} as never)).toBeUndefined();
});

test('a push token that the backend has is not sent again', async () => {
  const record = { token_value: 'push' } as Parameters<typeof accountApi.updateFirebaseToken>[0];
  answer(202, {});
  await result(accountApi.updateFirebaseToken as never, record);
  answer(200, {});
  await result(accountApi.updateFirebaseToken as never, record);
  expect(requests).toHaveLength(2);
  expect(await result(accountApi.updateFirebaseToken as never, record)).toEqual({ status: 200 });
  expect(requests).toHaveLength(2);
});
