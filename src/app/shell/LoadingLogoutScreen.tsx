import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { Loader } from '@/components/query/Loader';
import { useSignOut } from '@/features/home/useSignOut';
import { goBack } from '@/navigation/rootNavigation';

/** Opening this route signs out. */
export function LoadingLogoutScreen() {
  const isFocused = useIsFocused();
  const signOut = useSignOut();
  const leave = useEffectEvent(async () => (await signOut()) || goBack());
  useEffect(() => void (isFocused && leave()), [isFocused]);
  return <Loader />;
}
