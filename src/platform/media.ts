import { manipulateAsync, SaveFormat } from 'expo-image-manipulator';
import {
  type ImagePickerOptions,
  launchImageLibraryAsync,
  UIImagePickerPreferredAssetRepresentationMode,
} from 'expo-image-picker';

import type { Area, Cut, PickedFile } from './types';

const LONGEST_SIDE = 800;
const QUALITY = 0.5;

async function pick(options: ImagePickerOptions): Promise<PickedFile | undefined> {
  const { assets } = await launchImageLibraryAsync({
    preferredAssetRepresentationMode: UIImagePickerPreferredAssetRepresentationMode.Compatible,
    ...options,
  });
  const [asset] = assets ?? [];
  if (!asset) return undefined;
  const { uri, fileName, mimeType, fileSize, file, width, height } = asset;
  const name = fileName ?? uri.split('/').pop() ?? 'file';
  return { uri, name, type: mimeType ?? '', size: fileSize ?? file?.size, file, width, height };
}

/** Nothing when the member thinks better of it. A browser leaves the cutting to the app. */
export const pickPicture = (cut: Cut) =>
  pick({
    mediaTypes: ['images'],
    allowsEditing: cut !== 'none',
    aspect: [1, 1],
    shape: cut === 'round' ? 'oval' : 'rectangle',
  });

export const pickVideo = () => pick({ mediaTypes: ['videos'] });

/** Makes the picture, or an area of it, small enough to send. */
export async function shrinkPicture({ uri, name, type, width, height }: PickedFile, area?: Area): Promise<PickedFile> {
  const kept = area ?? { width, height };
  const isTooLong = Math.max(kept.width, kept.height) > LONGEST_SIDE;
  const isPng = type === 'image/png';
  const saved = await manipulateAsync(
    uri,
    [
      ...(area ? [{ crop: area }] : []),
      ...(isTooLong ? [{ resize: { [kept.width > kept.height ? 'width' : 'height']: LONGEST_SIDE } }] : []),
    ],
    { format: isPng ? SaveFormat.PNG : SaveFormat.JPEG, compress: QUALITY },
  );
  return {
    uri: saved.uri,
    name: name.replace(/(\.\w+)?$/, isPng ? '.png' : '.jpg'),
    type: isPng ? 'image/png' : 'image/jpeg',
    width: saved.width,
    height: saved.height,
  };
}
