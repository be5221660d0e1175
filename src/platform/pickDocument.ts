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

/** Nothing when the member thinks better of it. */
export const pickDocument = async (types: string[]) => (await pick({ type: types }, 'image/jpeg')).at(0);

/** Any number of files, of every type. Android sends none without a type. */
export const pickDocuments = () => pick({ multiple: true }, 'application/octet-stream');
