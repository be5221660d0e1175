import { getDocumentAsync } from 'expo-document-picker';

import type { LocalFile } from './types';

/** Nothing when the member thinks better of it. */
export async function pickDocument(types: string[]): Promise<LocalFile | undefined> {
  const { assets } = await getDocumentAsync({ type: types });
  const [asset] = assets ?? [];
  return (
    asset && { uri: asset.uri, name: asset.name || 'file', type: asset.mimeType || 'image/jpeg', file: asset.file }
  );
}
