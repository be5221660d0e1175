import { Directory, File, Paths } from 'expo-file-system';

import type { LocalCopy } from './types';

/** Copies a document that Android's picker has only named, which downloads it if it is in a cloud. */
export const localCopy: LocalCopy = async ({ uri, name }) => {
  if (!uri.startsWith('content:')) return uri;
  const folder = new Directory(Paths.cache, 'DocumentPicker');
  folder.create({ idempotent: true });
  const [extension = ''] = /\.\w+$/.exec(name) ?? [];
  const copy = new File(folder, `${Math.random()}${extension}`);
  await new File(uri).copy(copy);
  return copy.uri;
};
