import type { LocalCopy } from './types';

export const localCopy: LocalCopy = async ({ uri }) => uri;
