import { File } from 'expo-file-system';

import type { LocalFile } from './types';

/** In bytes. Reads the file if the picker didn't report its size. */
export const fileSize = async ({ uri, size }: LocalFile) => size ?? new File(uri).size;
