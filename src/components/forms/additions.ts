import { NavigationRouteContext } from '@react-navigation/native';
import { use } from 'react';

import { createSignal, useSignal } from '@/lib/signal';

/** How many new records were saved in forms that a screen has opened, by the screen's route key. */
const additions = createSignal<Record<string, number>>({});

export function countAddition(screen: string) {
  const counts = additions.get();
  additions.set({ ...counts, [screen]: (counts[screen] ?? 0) + 1 });
}

/** As the `key` of a list, it starts the list at the top once a form has added a row. */
export function useAdditions() {
  const screen = use(NavigationRouteContext)?.key ?? '';
  return useSignal(additions)[screen] ?? 0;
}
