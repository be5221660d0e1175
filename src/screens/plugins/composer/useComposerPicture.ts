import { chooseUncropped, usePicture } from '@/components/pictures/usePicture';

/** A composer's image. `onPick` moves the focus to the next field. */
export const useComposerPicture = (field: Parameters<typeof usePicture>[0], onPick: () => void) =>
  usePicture(field, {
    failure: 'Error occurred while uploading image, please try again',
    async choose() {
      const choice = await chooseUncropped();
      if (choice.file) onPick();
      return choice;
    },
  });
