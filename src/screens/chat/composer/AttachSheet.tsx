import { ActionSheet } from '@/components/overlays/ActionSheet';
import { askForArea } from '@/components/pictures/cropping';
import { pickPictures, shrinkPicture, takePhoto } from '@/platform/media';
import { isBrowser, isIoS } from '@/platform/os';

import { type Picker, useMessageInputContext } from './MessageInputProvider';

const LONGEST_SIDE = 1000;
/** Milliseconds to wait for the sheet to close before opening a picker. */
const CLOSING_TIME = 250;

const fromLibrary: Picker = async (most) =>
  Promise.all((await pickPictures(most)).map((picture) => shrinkPicture(picture, undefined, LONGEST_SIDE)));

const fromCamera: Picker = async () => {
  const photo = await takePhoto('square');
  if (!photo) return [];
  const area = isBrowser ? await askForArea(photo, 'square') : undefined;
  return isBrowser && !area ? [] : [await shrinkPicture(photo, area, LONGEST_SIDE)];
};

const after = (delay: number, pick: () => unknown) => () => void setTimeout(pick, delay);

export default function AttachSheet({ onEnd }: { onEnd: () => void }) {
  const { pickFile, pickImages } = useMessageInputContext();
  return (
    <ActionSheet
      onEnd={onEnd}
      actions={[
        { label: 'Photo Library', icon: 'images-outline', run: after(CLOSING_TIME, () => pickImages(fromLibrary)) },
        { label: 'Camera', icon: 'camera-outline', run: after(isIoS ? CLOSING_TIME : 0, () => pickImages(fromCamera)) },
        { label: 'Files', icon: 'document-outline', run: after(CLOSING_TIME, pickFile) },
        { label: 'Cancel', icon: 'close', isDestructive: true, run: () => {} },
      ]}
    />
  );
}
