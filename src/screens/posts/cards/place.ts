import { useRoute } from '@react-navigation/native';
import { createContext, use, useSyncExternalStore } from 'react';

import { currentSound } from '@/components/audio/audioPlayer';
import { createSignal } from '@/lib/signal';
import { useAppSelector } from '@/state/store';

// Lists reuse their rows, so what goes on in a card is kept outside it, by its place: screen, row and post.

/** The key of the list's row that a card stands in. */
export const RowKey = createContext('');

export const useCardPlace = (activityId: string) => [useRoute().key, use(RowKey), activityId].join('\n');

/** Names one of several things in a card. */
export const within = (place: string, part: string | number) => `${place}\n${part}`;

export function readPlace(place: string | null | undefined) {
  const [screen, row, activityId] = place?.split('\n') ?? [];
  return { screen, row, activityId };
}

const kept = createSignal<Record<string, unknown>>({});

/** State that is there again when the member scrolls back. */
export function useKept<T>(key: string, initial: T) {
  const value = useSyncExternalStore(kept.subscribe, () => (kept.get()[key] as T | undefined) ?? initial);
  return [value, (next: T) => kept.set({ ...kept.get(), [key]: next })] as const;
}

/** The keys of this screen's rows in which a video or a sound runs: the list must keep them, however far away. */
export function useLiveRows() {
  const { key } = useRoute();
  const video = useAppSelector(({ feed }) => feed.currentVideo);
  const sound = useSyncExternalStore(currentSound.subscribe, () => currentSound.get()?.id);
  return [video, sound].map(readPlace).flatMap(({ screen, row }) => (screen === key && row ? [row] : []));
}
