import { useEffect } from 'react';

import { createSignal, useSignal } from '@/lib/signal';
import { openOutside } from '@/platform/openOutside';

import { overLoginLimit } from '../auth/loginLimit';
import { session } from '../auth/session';
import { showSnackbar } from '../snackbar';
import { store } from '../store';

/** The latest notification press or deep link, pending until a home is mounted. A link has a web page too. */
const waiting = createSignal<{ open: () => void; page?: string } | undefined>(undefined);
let homes = 0;

function settle() {
  const next = waiting.get();
  if (!next || !homes || overLoginLimit(store.getState().optimizeSlice.loginLimits)) return;
  waiting.set(undefined);
  // Defer: a home that has just mounted can't navigate yet.
  setTimeout(next.open);
}

/** Runs `open` now or, during start-up or sign-in, once the home has mounted. */
export function openWhenReady(open: () => void, page?: string) {
  waiting.set({ open, page });
  settle();
}

/** For a member without a community, who has no home: opens the web page of a pressed link, where one can join. */
export function useLinksOnWeb() {
  const next = useSignal(waiting);
  useEffect(() => {
    if (!next?.page) return;
    waiting.set({ open: next.open });
    void openOutside(next.page).then((hasOpened) => hasOpened || showSnackbar("This page can't be opened."));
  }, [next]);
}

/** Marks the home as mounted. Don't call it from screens that block the home. */
export function useMarkHomeReady() {
  useEffect(() => {
    homes++;
    settle();
    return () => void homes--;
  }, []);
}

let former = session.get();

session.subscribe(() => {
  const current = session.get();
  // A switch of the community, which goes on.
  if (!current) return;
  // Keep the pending action through sign-in and the first community choice; drop it on any other change.
  const left = (key: 'member' | 'commData') => former?.[key] && former[key] !== current[key];
  if (left('member') || left('commData')) waiting.set(undefined);
  former = current;
});
