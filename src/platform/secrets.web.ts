import { plainStorage } from './plainStorage';
import type { KeyValueStorage } from './types';

/** Browsers have no keychain, so tokens go in plain storage. */
export const secrets: KeyValueStorage = plainStorage;
