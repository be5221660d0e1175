import { Keyboard } from 'react-native';

import type { Activity } from '@/api/records';
import type { InSpace } from '@/api/row';
import { debounce } from '@/lib/debounce';
import { createSignal } from '@/lib/signal';
import { currentRouteKey } from '@/navigation/rootNavigation';

const SHARE_WAIT = 500;

type SheetKind = 'menu' | 'share';

type Subject = {
  post: Activity;
  place: InSpace;
  /** Set on the comments screen, and called once its post is deleted. */
  closeScreen?: () => void;
};

/** The post that a sheet was opened for; `screen` is the route key of the screen that opened it. */
export type PostSheetProps = Subject & { screen?: string };

/** The sheet that `PostSheets` renders. */
export const openedSheet = createSignal<(PostSheetProps & { kind: SheetKind; turn: number }) | undefined>(undefined);

let turns = 0;

function open(kind: SheetKind, subject: Subject, screen = currentRouteKey()) {
  if (screen !== currentRouteKey()) return;
  // The comment field's keyboard would cover the sheet.
  Keyboard.dismiss();
  openedSheet.set({ ...subject, kind, screen, turn: ++turns });
}

const openLater = debounce(async (subject: Subject, screen?: string) => open('share', subject, screen), SHARE_WAIT);

export const openPostMenu = (subject: Subject) => open('menu', subject);
export const openShareSheet = (subject: Subject) => openLater(subject, currentRouteKey());
