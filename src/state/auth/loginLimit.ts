import type { LoginLimits } from '@/api/records';
import type { LoginLimitParams } from '@/navigation/params/account';

/** True if more devices are signed in than allowed. False if the check failed. */
export const overLoginLimit = (limits: LoginLimits | undefined) =>
  !!limits && limits.status !== true && Number(limits.active_logins) > Number(limits.limit);

export const loginLimitParams = ({ active_logins, limit, hide_logout_all_devices }: LoginLimits): LoginLimitParams => ({
  loggedInDevicesCount: active_logins,
  limit,
  hideLogoutAll: hide_logout_all_devices,
});
