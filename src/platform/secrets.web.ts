import { plainStorage } from './plainStorage';
import type { KeyValueStorage } from './types';

/** A browser has no keychain: tokens lie with everything else. */
export const secrets: KeyValueStorage = plainStorage;
