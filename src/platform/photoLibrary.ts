import { File } from 'expo-file-system';
import { Asset, AssetField, getPermissionsAsync, MediaType, Query, requestPermissionsAsync } from 'expo-media-library';

import { withoutHeic } from './media';
import type { PhotoLibrary, PickedFile } from './types';

async function fileOf(asset: Asset): Promise<PickedFile> {
  const [{ uri, mediaType, width, height, duration }, [album]] = await Promise.all([
    asset.getInfo(),
    asset.getAlbums().catch(() => []),
  ]);
  const name = (await album?.getTitle()) || 'fileUpload';
  const { type, size } = new File(uri);
  return withoutHeic({
    uri,
    name,
    type: type || `${mediaType}/*`,
    size,
    width,
    height,
    seconds: (duration ?? 0) / 1000,
  });
}

/** Check before requesting: with limited access, Android would ask the user to select photos again. */
const mayRead = async () =>
  (await getPermissionsAsync(false, ['photo', 'video'])).granted ||
  (await requestPermissionsAsync(false, ['photo', 'video'])).granted;

export const photoLibrary: PhotoLibrary = {
  async recent(most) {
    if (!(await mayRead())) return [];
    const found = await new Query()
      .within(AssetField.MEDIA_TYPE, [MediaType.IMAGE, MediaType.VIDEO])
      .orderBy({ key: AssetField.CREATION_TIME, ascending: false })
      .limit(most)
      .exeForMetadata();
    return found.map(({ id, mediaType }) => ({
      id,
      isVideo: mediaType === MediaType.VIDEO,
      fetchFile: () => fileOf(new Asset(id)),
    }));
  },

  async save(uri) {
    if ((await requestPermissionsAsync(true, ['photo'])).granted) await Asset.create(uri);
  },
};
