import { useEffect } from 'react';

import type { LessonProgressUpdate } from '@/api/account/courses';
import { createSignal, useSignal } from '@/lib/signal';
import { tokenStorage } from '@/platform/tokenStorage';

import { session } from './auth/session';

/** Identifies a lesson's video or audio in the maps of positions and states. Built by `progressKey`. */
export type VideoProgressKey = string;

export type WatchState = LessonProgressUpdate['status'];

export type LessonProgress = {
  /** Resume positions in seconds. */
  positions: Partial<Record<VideoProgressKey, number>>;
  states: Partial<Record<VideoProgressKey, WatchState>>;
};

type StoredMaps = LessonProgress & {
  /** Reports that the backend hasn't accepted yet. See `lessonReports.ts`. */
  reports: Partial<Record<string, LessonProgressUpdate[]>>;
};

type MapName = keyof StoredMaps;

export const storageKeys = { positions: 'videosConfig', states: 'videosWatchStatus', reports: 'lessonReports' };

const progress = createSignal<LessonProgress>({ positions: {}, states: {} });
const savedAt = new Map<VideoProgressKey, number>();
let queue: Promise<unknown> = Promise.resolve();
let signOuts = 0;

/** Check this before opening any video, audio, file or class link of a course or cohort. Trailers are public. */
export const mayOpenLesson = (course: { isOwner?: boolean; purchasedFlag?: boolean } | undefined) =>
  !!(course?.isOwner || course?.purchasedFlag);

export const progressKey = ({ moduleId, lessonId, url }: { moduleId?: string; lessonId?: string; url?: string }) =>
  `${moduleId ? `module_${moduleId}_` : ''}${lessonId ? `lesson_${lessonId}_` : ''}${url ?? ''}`;

/** Returns 0 for anything but a positive number or its decimal text. */
export function toSeconds(value: unknown) {
  const seconds = Number(value);
  return Number.isFinite(seconds) && seconds > 0 ? seconds : 0;
}

function entriesOf(json: string | null): [string, unknown][] {
  try {
    const parsed: unknown = JSON.parse(json ?? '');
    return parsed && typeof parsed === 'object' && !Array.isArray(parsed) ? Object.entries(parsed) : [];
  } catch {
    return [];
  }
}

/** Returns undefined if storage fails. Missing or invalid JSON is an empty map. */
async function read<Name extends MapName>(name: Name) {
  const json = await tokenStorage.fetchToken(storageKeys[name]);
  if (json === false) return undefined;
  const entries = entriesOf(json).map(([key, value]) => [key, name === 'positions' ? toSeconds(value) : value]);
  return Object.fromEntries(entries) as StoredMaps[Name];
}

/**
 * Reads a map and merges in the entries that `changesTo` returns. Calls are queued, so that none overwrites another.
 * Resolves to the map, or to undefined if the read failed or the member signed out.
 */
export function updateStored<Name extends MapName>(
  name: Name,
  changesTo?: (map: StoredMaps[Name]) => StoredMaps[Name],
) {
  if (!session.get()?.member) return Promise.resolve(undefined);
  const signOutsBefore = signOuts;
  const isCancelled = () => signOuts !== signOutsBefore;

  const result = queue.then(async () => {
    let map = await read(name);
    if (!map || isCancelled()) return undefined;
    const changes = changesTo?.(map) ?? {};
    if (Object.keys(changes).length) {
      const changed = { ...map, ...changes };
      if (await tokenStorage.setToken(storageKeys[name], changed)) map = changed;
    }
    if (isCancelled()) return undefined;
    if (name !== 'reports') progress.set({ ...progress.get(), [name]: map });
    return map;
  });
  queue = result.catch(() => {});
  return result;
}

/** Both maps; re-renders on every change. They are empty until storage has been read. */
export function useLessonProgress() {
  useEffect(() => {
    void updateStored('positions');
    void updateStored('states');
  }, []);
  return useSignal(progress);
}

/** Resolves to 0 if there is no position or storage fails. */
export const readPosition = async (key: VideoProgressKey) => (await updateStored('positions'))?.[key] ?? 0;

export async function savePosition(key: VideoProgressKey, position: number) {
  savedAt.set(key, Date.now());
  await updateStored('positions', () => ({ [key]: toSeconds(position) }));
}

/** Never downgrades a completed lesson. */
export async function markStarted(key: VideoProgressKey) {
  await updateStored('states', (states) => (states[key] ? {} : { [key]: 'IN_PROGRESS' }));
}

export async function markCompleted(key: VideoProgressKey) {
  await updateStored('states', () => ({ [key]: 'COMPLETED' }));
}

/**
 * Replaces the device's positions with the server's, in one write. `askedAt` is `Date.now()` from just before the
 * request: a position saved since then is newer than the response and is kept.
 */
export async function takeServerPositions(entries: { key: VideoProgressKey; position?: number }[], askedAt: number) {
  await updateStored('positions', () =>
    Object.fromEntries(
      entries
        .filter(({ key, position }) => toSeconds(position) && (savedAt.get(key) ?? -Infinity) < askedAt)
        .map(({ key, position }) => [key, toSeconds(position)]),
    ),
  );
}

/** Sign-out step: cancels queued changes, so that nothing is written after storage is cleared. */
export function resetLessonProgress() {
  signOuts++;
  savedAt.clear();
  progress.set({ positions: {}, states: {} });
}
