import { accountApi, asPromise } from '@/api';
import type { Cut } from '@/platform/types';

import { choosePicture } from './choosePicture';
import { useUpload } from './useUpload';

type Options = {
  cut: Cut;
  send?: typeof accountApi.uploadUserProfilePic;
  /** Error message for a failed upload. */
  failure?: string;
};

/** Adds a cache-busting query string, or the old image could still show after an upload. */
export const fresh = (address: string) => `${address}?${Math.random().toString(36).slice(2)}`;

export const usePictureUpload = ({
  cut,
  send = accountApi.uploadUserProfilePic,
  failure = 'Unable to upload image. Please try again later',
}: Options) =>
  useUpload({
    choose: () => choosePicture(cut),
    send: async (form) => (await asPromise(send, form)).picurl,
    failure,
  });
