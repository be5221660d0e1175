import { FlipType, manipulateAsync, SaveFormat } from 'expo-image-manipulator';
import {
  type ImagePickerAsset,
  type ImagePickerOptions,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
  UIImagePickerControllerQualityType,
  UIImagePickerPreferredAssetRepresentationMode,
  VideoExportPreset,
} from 'expo-image-picker';

import { fileSize } from './fileSize';
import { whileOpen } from './openPicker';
import { isBrowser, isIoS } from './os';
import { queue } from './queue';
import type { Area, Cut, LocalFile, PickedFile } from './types';

/** Thrown when the camera permission is denied. */
export class CameraRefused extends Error {}

function fileOf({ uri, fileName, mimeType, fileSize, file, width, height, duration }: ImagePickerAsset): PickedFile {
  const name = fileName ?? uri.split('/').pop() ?? 'file';
  const seconds = duration ? duration / (isBrowser ? 1 : 1000) : undefined;
  return { uri, name, type: mimeType ?? '', size: fileSize ?? file?.size, file, width, height, seconds };
}

async function pick(options: ImagePickerOptions) {
  const { assets } = await whileOpen(() =>
    launchImageLibraryAsync({
      preferredAssetRepresentationMode: UIImagePickerPreferredAssetRepresentationMode.Compatible,
      // Else iOS also converts a video that it has to fetch from iCloud.
      shouldDownloadFromNetwork: true,
      ...options,
    }),
  );
  return Promise.all((assets ?? []).map((asset) => withoutHeic(fileOf(asset))));
}

const cutting = (cut: Cut): ImagePickerOptions => ({
  mediaTypes: ['images'],
  allowsEditing: cut !== 'none',
  aspect: [1, 1],
  shape: cut === 'round' ? 'oval' : 'rectangle',
});

/** Undefined if the picker is cancelled. In browsers the app has to crop the image itself. */
export const pickPicture = async (cut: Cut) => (await pick(cutting(cut))).at(0);

/** `most` limits the selection; 0 means no limit. Browsers ignore it. */
export const pickPictures = (most = 0) =>
  pick({ mediaTypes: ['images'], allowsMultipleSelection: true, selectionLimit: most, orderedSelection: true });

export const pickVideo = async () => (await pick({ mediaTypes: ['videos'] })).at(0);

/** iOS scales the video down to 960 × 540 after the picker closes, which takes a while. Android can't scale videos. */
export const pickSmallVideo = async () =>
  (await pick({ mediaTypes: ['videos'], quality: 0.5, videoExportPreset: VideoExportPreset.H264_960x540 })).at(0);

/** Only Android can crop to any shape; iOS would force a square. */
export const pickCover = async () =>
  (await pick({ mediaTypes: ['images'], allowsEditing: !isIoS && !isBrowser })).at(0);

export const pickPicturesAndVideos = (most: number) =>
  pick({
    mediaTypes: ['images', 'videos'],
    allowsMultipleSelection: true,
    selectionLimit: most,
    orderedSelection: true,
  });

async function capture(options: ImagePickerOptions, place?: object) {
  if (!(await requestCameraPermissionsAsync()).granted) throw new CameraRefused();
  const { assets } = await whileOpen(() => launchCameraAsync(options), place);
  return assets?.map(fileOf).at(0);
}

/** If Android ends the app meanwhile, `place` gets the photo. See `@/state/lostPhotos`. */
export const takePhoto = (cut: Cut = 'none', place?: object) => capture(cutting(cut), place);

export const takeVideo = () =>
  capture({ mediaTypes: ['videos'], videoQuality: UIImagePickerControllerQualityType.Medium });

/** Phones decode the whole picture, and ten at once can take more memory than an app gets (expo-image-manipulator 58.0.16). */
const takeTurn = queue(1);

const isHeic = ({ type, uri }: LocalFile) => [type, uri].some((text) => /hei[cf]$/i.test(text));

/** Android writes an empty file if a HEIC has 10-bit colours. Any change makes them 8-bit (expo-image-manipulator 58.0.16). */
const THERE_AND_BACK = [{ flip: FlipType.Horizontal }, { flip: FlipType.Horizontal }];

/** Resizes and compresses an image for upload, optionally cropped to `area`. */
export async function shrinkPicture(
  picture: PickedFile,
  area?: Area,
  longestSide = 800,
  quality = 0.5,
): Promise<PickedFile> {
  const { uri, name, type } = picture;
  const kept = area ?? picture;
  const isTooLong = Math.max(kept.width, kept.height) > longestSide;
  const isPng = type === 'image/png';
  const changes = [
    ...(area ? [{ crop: area }] : []),
    ...(isTooLong ? [{ resize: { [kept.width > kept.height ? 'width' : 'height']: longestSide } }] : []),
  ];
  const actions = isIoS || changes.length || !isHeic(picture) ? changes : THERE_AND_BACK;
  const format = isPng ? SaveFormat.PNG : SaveFormat.JPEG;
  const saved = await takeTurn(() => manipulateAsync(uri, actions, { format, compress: quality }));
  return {
    uri: saved.uri,
    name: name.replace(/(\.\w+)?$/, isPng ? '.png' : '.jpg'),
    type: isPng ? 'image/png' : 'image/jpeg',
    width: saved.width,
    height: saved.height,
  };
}

/** Makes a JPEG of the format that few computers can show. Returns the original if the phone can't. */
export async function withoutHeic(file: PickedFile): Promise<PickedFile> {
  if (isBrowser || !isHeic(file)) return file;
  const jpeg = await shrinkPicture(file, undefined, Infinity, 0.9).catch(() => file);
  const size = await fileSize(jpeg);
  return size ? { ...jpeg, size } : file;
}
