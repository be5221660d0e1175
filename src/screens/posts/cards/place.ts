import { useRoute } from '@react-navigation/native';
import { createContext, use, useSyncExternalStore } from 'react';

import { currentSound } from '@/components/audio/audioPlayer';
import { createSignal } from '@/lib/signal';
import { useAppSelector } from '@/state/store';

// Lists recycle their rows, so a card's state is stored outside it, keyed by its "place": screen, row and post.

/** Key of the list row that contains the card. */
export const RowKey = createContext('');

export const useCardPlace = (activityId: string) => [useRoute().key, use(RowKey), activityId].join('\n');

/** Builds the key for one part of a card. */
export const within = (place: string, part: string | number) => `${place}\n${part}`;

export function readPlace(place: string | null | undefined) {
  const [screen, row, activityId] = place?.split('\n') ?? [];
  return { screen, row, activityId };
}

const kept = createSignal<Record<string, unknown>>({});

/** Like `useState`, but survives row recycling, so the state is still there after scrolling back. */
export function useKept<T>(key: string, initial: T) {
  const value = useSyncExternalStore(kept.subscribe, () => (kept.get()[key] as T | undefined) ?? initial);
  return [value, (next: T) => kept.set({ ...kept.get(), [key]: next })] as const;
}

/** Keys of this screen's rows with an active video or sound. The list must keep them mounted off screen. */
export function useLiveRows() {
  const { key } = useRoute();
  const video = useAppSelector(({ feed }) => feed.currentVideo);
  const sound = useSyncExternalStore(currentSound.subscribe, () => currentSound.get()?.id);
  return [video, sound].map(readPlace).flatMap(({ screen, row }) => (screen === key && row ? [row] : []));
}
