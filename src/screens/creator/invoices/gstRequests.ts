import { useQuery } from '@tanstack/react-query';

import { accountApi, asPromise, ownMessage } from '@/api';
import { oncePerVisit } from '@/components/forms/FormScreen';
import { useUpload } from '@/components/pictures/useUpload';
import { pickPicture, shrinkPicture } from '@/platform/media';

export const FETCH_FAILED = 'Unable to fetch GST Details, Please try again later';

export const readDetails = () =>
  asPromise(accountApi.getGSTDetails, {}).then(
    (details) => details || {},
    (reason: unknown) => Promise.reject({ message: ownMessage(reason, FETCH_FAILED) }),
  );

/** Each screen has its own key, so that one replacing the other fetches afresh. */
export const useGstDetails = (screen: string) =>
  useQuery({ queryKey: ['gstDetails', screen], queryFn: readDetails, ...oncePerVisit });

/** Resolves to undefined if cancelled. Any size is accepted; by default it is kept, so that the print stays legible. */
export async function pickCertificate(longestSide = Infinity) {
  const picked = await pickPicture('none');
  return picked ? shrinkPicture(picked, undefined, longestSide, 0.8) : undefined;
}

export const useCertificateUpload = () =>
  useUpload({
    choose: async () => ({ file: await pickCertificate() }),
    send: async (form) => (await asPromise(accountApi.uploadGSTCertificate, form)).gstCertUrl,
    failure: 'Unable to upload GST Certificate',
  });
