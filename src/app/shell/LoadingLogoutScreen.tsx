import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';

import { Loader } from '@/components/query/Loader';
import { logoutUser } from '@/state/auth/signOut';

/** Opening this route signs out. */
export function LoadingLogoutScreen() {
  useFocusEffect(useCallback(() => void logoutUser(), []));
  return <Loader />;
}
