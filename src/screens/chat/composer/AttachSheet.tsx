import { ActionSheet } from '@/components/overlays/ActionSheet';
import { askForArea } from '@/components/pictures/cropping';
import { withCount } from '@/lib/format/words';
import { pickPictures, takePhoto } from '@/platform/media';
import { isBrowser, isIoS } from '@/platform/os';
import { photoPlace } from '@/state/lostPhotos';
import { showSnackbar } from '@/state/snackbar';

import { type Picker, shrinkForChat, useMessageInputContext, waitFor } from './MessageInputProvider';

/** Milliseconds to wait for the sheet to close before opening a picker. */
const CLOSING_TIME = 250;

/** The system's picker returns all photos or fails, for example if one is still in the cloud. */
const refuseAll = () => Promise.reject(new Error("The photos couldn't be read. Please pick them one by one."));

async function pickAndShrink(most: number) {
  const picked = await pickPictures(most).catch(refuseAll);
  const shrunk = await Promise.allSettled(picked.map((picture) => shrinkForChat(picture)));
  const files = shrunk.flatMap((result) => (result.status === 'fulfilled' ? result.value : []));
  const unread = picked.length - files.length;
  if (unread) showSnackbar(`${withCount(unread, 'photo')} couldn't be read`);
  return files;
}

const fromLibrary: Picker = (most, cid) => waitFor(cid, () => pickAndShrink(most));

const fromCamera: Picker = async (_most, cid) => {
  const photo = await takePhoto('square', photoPlace(cid));
  if (!photo) return [];
  const area = isBrowser ? await askForArea(photo, 'square') : undefined;
  return isBrowser && !area ? [] : [await shrinkForChat(photo, area)];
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
