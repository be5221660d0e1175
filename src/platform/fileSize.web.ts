import type { LocalFile } from './types';

export const fileSize = async ({ uri, size }: LocalFile) => size ?? (await (await fetch(uri)).blob()).size;
