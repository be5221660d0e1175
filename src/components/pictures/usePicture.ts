import { communityApi } from '@/api';
import type { UploadedFileInfo } from '@/api/community/posts';
import { pickPicture } from '@/platform/media';
import { store } from '@/state/store';

import { useUnsaved } from '../forms/guard';
import type { Choice } from './uploader';
import { useUpload } from './useUpload';

const MOST_BYTES = 10_000_000;

/** Uploads a file to the open community. Rejects with the failed response. */
export const uploadToCommunity = (form: FormData) =>
  new Promise<UploadedFileInfo & { url: string }>((resolve, reject) => {
    const query = { community_id: store.getState().community.community_id ?? '' };
    communityApi.uploadFiles(query, form, undefined, undefined, (result) => {
      const info = result.status === 200 ? (result.data as { data?: UploadedFileInfo })?.data : undefined;
      const url = info?.url ?? info?.videoUrl;
      if (url) resolve({ ...info, url });
      else reject(result);
    });
  });

export const uploadFailure = (reason: unknown, otherwise = 'Error occurred while uploading media, please try again') =>
  (reason as { status?: number } | undefined)?.status === 500 ? 'Media Upload Failed.' : otherwise;

export async function chooseUncropped(): Promise<Choice> {
  const file = await pickPicture('none');
  return (file?.size ?? 0) > MOST_BYTES ? { refusal: 'Image max size can be 10MB' } : { file };
}

type Options = {
  /** By default: an uncropped image of at most 10 MB. */
  choose?: () => Promise<Choice>;
  /** After a failed upload, goes back to the previous image instead of showing the failed one. */
  revertsOnFailure?: boolean;
  /** Replaces the message for failures other than status 500. */
  failure?: string;
};

type Field = {
  /** The URL of the uploaded image, such as `pick('image_url')` of a form. */
  value: string | undefined;
  onChange: (url: string | undefined) => void;
};

/** A form's image, which is uploaded as soon as it is picked. Only the newest pick counts. */
export function usePicture({ value, onChange }: Field, options: Options = {}) {
  const { choose = chooseUncropped, revertsOnFailure = false, failure } = options;
  const upload = useUpload({
    choose,
    send: uploadToCommunity,
    failure(reason) {
      // The failed image is on show, so the former one must not be saved.
      if (!revertsOnFailure) onChange(undefined);
      return uploadFailure(reason, failure);
    },
  });
  const { isUploading } = upload;
  const hasFailed = upload.hasFailed && !revertsOnFailure;
  const isPending = isUploading || hasFailed;
  useUnsaved(hasFailed && 'edited');
  return {
    /** What to show: a URL, or a file on the device. */
    shown: (isPending && upload.file?.uri) || value,
    /** What to save. Undefined until the shown image is uploaded. */
    url: isPending ? undefined : value,
    isUploading,
    hasFailed,
    pick: () => upload.upload(({ url }) => onChange(url)),
    retry: upload.retry,
    remove() {
      upload.cancel();
      onChange(undefined);
    },
  };
}

export type CommunityPicture = ReturnType<typeof usePicture>;
