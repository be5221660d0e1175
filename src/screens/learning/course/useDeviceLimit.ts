import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';

import type { LoginLimits } from '@/api/records';
import type { LoginLimitParams } from '@/navigation/params/account';
import { navigate } from '@/navigation/rootNavigation';

type Blocked = Pick<LoginLimitParams, 'courseId' | 'courseRef' | 'isCohort'>;

/** Opens the device-limit screen if `error` is a 403 response (`status`, `data`): once, and only while focused. */
export function useDeviceLimit(error: unknown, blocked: Blocked) {
  const isFocused = useIsFocused();
  const handled = useRef<unknown>(undefined);

  const handle = useEffectEvent(() => {
    const { status, data } = (error ?? {}) as { status?: number; data?: LoginLimits };
    if (status !== 403 || handled.current === error) return;
    handled.current = error;
    navigate('LogoutAllInitialScreen', {
      loggedInDevicesCount: data?.active_logins,
      limit: data?.limit,
      hideLogoutAll: data?.hide_logout_all_devices,
      ...blocked,
    });
  });
  useEffect(() => {
    if (isFocused) handle();
  }, [error, isFocused]);
}
