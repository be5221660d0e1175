import { QueryClientProvider } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { ThemeProvider } from 'react-native-paper';

import { queryClient } from '@/state/queries';

import { theme } from './theme';

/** What queries and the UI library need above them. The feed does without, so the start needn't load either. */
export default function Libraries({ children }: { children: ReactNode }) {
  return (
    <QueryClientProvider client={queryClient}>
      <ThemeProvider theme={theme}>{children}</ThemeProvider>
    </QueryClientProvider>
  );
}
