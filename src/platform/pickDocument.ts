import { type DocumentPickerOptions, getDocumentAsync } from 'expo-document-picker';

import type { LocalFile } from './types';

async function pick(options: DocumentPickerOptions, unknownType: string): Promise<LocalFile[]> {
  const { assets } = await getDocumentAsync(options);
  return (assets ?? []).map(({ uri, name, mimeType, size, file }) => ({
    uri,
    name: name || 'file',
    type: mimeType || unknownType,
    size,
    file,
  }));
}

/** Undefined if the picker is cancelled. */
export const pickDocument = async (types: string[]) => (await pick({ type: types }, 'image/jpeg')).at(0);

export const pickAnyDocument = async () => (await pick({}, 'application/octet-stream')).at(0);

/** Picks any number of files of any type. Android needs a fallback MIME type to upload them. */
export const pickDocuments = () => pick({ multiple: true }, 'application/octet-stream');
