import type { communityApi } from '@/api';

const calls: unknown[][] = [];
let onLogout = () => {};
const record =
  (name: string) =>
  (...values: unknown[]) => {
    calls.push([name, ...values]);
    if (name === 'logout') onLogout();
  };

jest.mock('react-native-webengage', () => ({
  __esModule: true,
  default: class {
    track = record('track');
    user = new Proxy({}, { get: (_user, name) => record(String(name)) });
  },
}));

/** Reloads the module with this licence code and platform. */
async function start(WEGLicenseCode: string, isIoS: boolean) {
  calls.length = 0;
  jest.resetModules();
  jest.doMock('@/platform/os', () => ({ isIoS }));
  jest.doMock('@/config/build', () => ({ buildConfig: { WEGLicenseCode } }));
  const api = (require('@/api') as { communityApi: typeof communityApi }).communityApi;
  const fetchData = jest.spyOn(api, 'getFollowerDataAnalytics');
  fetchData.mockResolvedValue({ data: { city: 'Pune', first_name: 'Kabir', email: 'kabir@example.com' } });
  return { fetchData, ...(require('./analytics') as typeof import('./analytics')) };
}

test('reports sign-in, events and sign-out to the analytics service', async () => {
  const { sendUserLogin, sendUserDetails, sendEvent, sendUserLogout, fetchData } = await start('in~code', false);
  sendUserLogin('me');
  await sendUserDetails('c');
  sendEvent('Opened Tool', { Tool: 'Ledger' });
  sendUserLogout();
  await new Promise<void>((resolve) => (onLogout = resolve));
  expect(fetchData).toHaveBeenCalledWith({ community_id: 'c' });
  expect(calls).toEqual([
    ['login', 'me'],
    ['setFirstName', 'Kabir'],
    ['setLastName', ''],
    ['setCompany', ''],
    ['setPhone', ''],
    ['setEmail', 'kabir@example.com'],
    ['setAttribute', 'city', 'Pune'],
    ['setDevicePushOptIn', true],
    ['track', 'Opened Tool', { Tool: 'Ledger' }],
    ['logout'],
  ]);
});

test.each([
  ['a build without a code', 'not_exists', false],
  ['an iPhone', 'in~code', true],
])('%s sends no analytics and makes no backend request', async (_name, code, isIoS) => {
  const { sendUserLogin, sendUserDetails, fetchData } = await start(code, isIoS);
  sendUserLogin('me');
  await sendUserDetails('c');
  expect(fetchData).not.toHaveBeenCalled();
  expect(calls).toEqual([]);
});
