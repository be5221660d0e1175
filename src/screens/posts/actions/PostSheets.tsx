import { lazy, Suspense, useEffect } from 'react';
import { Keyboard } from 'react-native';

import type { Activity } from '@/api/records';
import type { InSpace } from '@/api/row';
import { debounce } from '@/lib/debounce';
import { currentRouteKey, navigationRef } from '@/navigation/rootNavigation';
import { createSignal, useSignal } from '@/lib/signal';

const sheets = { menu: lazy(() => import('./PostMenu')), share: lazy(() => import('./ShareBtmSheet')) };

const SHARE_WAIT = 500;

type Subject = { post: Activity; place: InSpace; fromComment?: boolean };

/** The post that a sheet was opened for; `screen` is the route key of the screen that opened it. */
export type PostSheetProps = Subject & { screen?: string };

const opened = createSignal<(PostSheetProps & { kind: keyof typeof sheets; turn: number }) | undefined>(undefined);

let turns = 0;

function open(kind: keyof typeof sheets, subject: Subject, screen = currentRouteKey()) {
  if (screen !== currentRouteKey()) return;
  // The comment field's keyboard would cover the sheet.
  Keyboard.dismiss();
  opened.set({ ...subject, kind, screen, turn: ++turns });
}

const openLater = debounce(async (subject: Subject, screen?: string) => open('share', subject, screen), SHARE_WAIT);

export const openPostMenu = (subject: Subject) => open('menu', subject);
export const openShareSheet = (subject: Subject) => openLater(subject, currentRouteKey());

/** Mount once, outside the lists, so a sheet outlives the row that opened it. Closes when the route changes. */
export function PostSheets() {
  const sheet = useSignal(opened);
  useEffect(() => {
    const stop = navigationRef.addListener('state', () => {
      if (opened.get()?.screen !== currentRouteKey()) opened.set(undefined);
    });
    return () => {
      stop();
      opened.set(undefined);
    };
  }, []);

  if (!sheet) return null;
  const { kind, turn, ...props } = sheet;
  const Content = sheets[kind];
  return (
    <Suspense>
      <Content key={turn} {...props} />
    </Suspense>
  );
}
