import { type DocumentPickerOptions, getDocumentAsync } from 'expo-document-picker';

import { localCopy } from './localCopy';
import { isIoS } from './os';
import type { LocalFile } from './types';

async function pick(options: DocumentPickerOptions, unknownType: string): Promise<LocalFile[]> {
  // Android's picker would copy on the main thread and freeze the app (expo-document-picker 58.0.5).
  const { assets } = await getDocumentAsync({ ...options, copyToCacheDirectory: isIoS });
  const files = (assets ?? []).map(async ({ uri, name, mimeType, size, file }) => ({
    uri: await localCopy({ uri, name }),
    name: name || 'file',
    type: mimeType || unknownType,
    size,
    file,
  }));
  return Promise.all(files);
}

/** Undefined if the picker is cancelled. */
export const pickDocument = async (types: string[]) => (await pick({ type: types }, 'image/jpeg')).at(0);

export const pickAnyDocument = async () => (await pick({}, 'application/octet-stream')).at(0);

/** Picks any number of files of any type. Android needs a fallback MIME type to upload them. */
export const pickDocuments = () => pick({ multiple: true }, 'application/octet-stream');
