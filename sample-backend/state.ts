/*
 * Puts the backend's state together from the slices of its areas. Each area seeds its own keys,
 * `stateFactory` merges them into one object, and then the hooks and an optional named state
 * adjust it.
 */
import type { AccountSlice } from './account/area';
import type { Area } from './area';
import { areas } from './areas';
import type { CatalogSlice } from './catalog/area';
import type { ChatSlice } from './chat/area';
import type { CommunitySlice } from './community/area';
import type { CreatorSlice } from './creator/area';
import type { LearningSlice } from './learning/area';
import type { NetworkSlice } from './network/area';
import type { OfferingsSlice } from './offerings/area';
import type { PluginsSlice } from './plugins/area';
import type { PostsSlice } from './posts/area';
import type { ServicesSlice } from './services/area';

export type State = AccountSlice &
  CommunitySlice &
  ChatSlice &
  PostsSlice &
  NetworkSlice &
  PluginsSlice &
  OfferingsSlice &
  CatalogSlice &
  LearningSlice &
  ServicesSlice &
  CreatorSlice & {
    /** Uploaded files, by path. */
    uploads: Map<string, File>;
  };

/**
 * The conditional looks pointless but makes TypeScript take the union of areas one by one. A plain
 * `keyof` on the union would give only the names that all areas share.
 */
type NamesIn<A extends Area> = A extends unknown ? keyof A['states'] : never;

export type StateName = NamesIn<(typeof areas)[number]>;

/** Like a spread, but throws where one key would overwrite another. */
function merge<T extends object>(what: string, parts: T[]) {
  const keys = parts.flatMap((part) => Object.keys(part));
  // `indexOf` finds a key's first position, so a key whose own index differs has appeared before.
  const repeated = keys.find((key, index) => keys.indexOf(key) !== index);
  if (repeated) throw new Error(`The ${what} "${repeated}" is defined twice.`);
  return Object.assign({}, ...parts) as T;
}

/** Returns a function that seeds a fresh state, then applies the named state if one is given. */
export function stateFactory(all: Area[]) {
  // Runs once, when the factory is made, so a repeated state name throws before any state is
  // created.
  const named = merge(
    'named state',
    all.map(({ states }) => states),
  );
  return (name?: StateName) => {
    // Seeds run on each call, so two states share no seeded map or list that a seed creates anew.
    const state = merge('state key', [{ uploads: new Map() }, ...all.map(({ seed }) => seed())]) as State;
    // The hooks wait until all slices are merged, so they can use other areas' data. The named
    // state comes last and has the final word.
    for (const { afterSeed } of all) afterSeed?.(state);
    if (name) named[name]!(state);
    return state;
  };
}

export const createState = stateFactory(areas);
