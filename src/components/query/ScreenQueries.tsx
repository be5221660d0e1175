import { useNavigation } from '@react-navigation/native';
import { QueryClientContext } from '@tanstack/react-query';
import { type ReactNode, useState } from 'react';

import { createScreenClient, refreshInFront } from '@/state/queries';

import { useOnRefocus } from '../useOnRefocus';

/** Wraps every screen: its failed and old queries are read again only while it is in front, or once it is again. */
export function ScreenQueries({ children }: { children: ReactNode }) {
  const { isFocused } = useNavigation();
  const [client] = useState(() => createScreenClient(isFocused));
  useOnRefocus(refreshInFront);
  return <QueryClientContext value={client}>{children}</QueryClientContext>;
}
