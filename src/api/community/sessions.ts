import { post, read } from '../row';

/** One login, from a browser or from the app. */
export type LoginDeviceRecord = {
  createdAt: string;
  platform?: string;
  browser_info?: { name: string; os: { family: string } };
  device_info?: { device_make: string; os_name: string };
  location?: { city?: string; state?: string };
};

export const sessionRows = {
  /** Send `communityId` only while joining that community; the same for `logoutFromAllDevices`. */
  getAllActiveLogins: read<
    { offset: 0; communityId?: string },
    { sessions: { current: LoginDeviceRecord; old: LoginDeviceRecord[] } }
  >('/api/session/get', { via: 'apiClient' }),
  logoutFromAllDevices: post<{ communityId?: string }>('/api/session/logout/all', { changes: [], via: 'apiClient' }),
  /** null switches a limit off. */
  saveDeviceLimit: post<{ device_limit: number | null; course_device_limit: number | null }>(
    '/api/session/set/device/limit',
    { changes: [], via: 'apiClient' },
  ),
};
