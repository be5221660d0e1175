import { Keyboard } from 'react-native';

import { showErrorToast } from '@/components/messages/toast';
import type { Choice } from '@/components/pictures/uploader';
import { uploadFailure, uploadToCommunity } from '@/components/pictures/usePicture';
import { useUpload } from '@/components/pictures/useUpload';
import { fileSize } from '@/platform/fileSize';
import { pickPicture, pickVideo } from '@/platform/media';

import { mediaEntryOf, type MediaKind, mimeTypeOf, sizeRefusal } from './draft';

async function choose(kind: MediaKind): Promise<Choice> {
  Keyboard.dismiss();
  const picked = await (kind === 'Image' ? pickPicture('none') : pickVideo()).catch(() => undefined);
  if (!picked) return {};
  const size = await fileSize(picked);
  const refusal = sizeRefusal(kind, size);
  if (!refusal) return { file: { ...picked, size, type: mimeTypeOf(kind, picked) } };
  showErrorToast(refusal);
  return {};
}

const failure = (reason: unknown) => uploadFailure(reason, 'Error occurred while uploading image, please try again');

export const useMediaUpload = (kind: MediaKind) =>
  useUpload({
    choose: () => choose(kind),
    send: async (form, file) => mediaEntryOf(file, await uploadToCommunity(form)),
    failure,
  });
