import { accountApi, asPromise } from '@/api';
import type { Choice } from '@/components/pictures/uploader';
import { useUpload } from '@/components/pictures/useUpload';
import { MB } from '@/lib/units';
import { pickVideo } from '@/platform/media';
import { isIoS } from '@/platform/os';

const MOST_BYTES = 100 * MB;

async function chooseVideo(): Promise<Choice> {
  const video = await pickVideo();
  if (!video) return {};
  if (!isIoS && (video.size ?? 0) > MOST_BYTES) return { refusal: 'Maximum 100mb video file allowed!' };
  return { file: { ...video, name: 'upload.mp4', type: 'video/mp4' } };
}

export const useVideoUpload = () =>
  useUpload({
    choose: chooseVideo,
    send: async (form) => (await asPromise(accountApi.uploadUserIntroVideo, form)).videourl,
    failure: 'Unable to upload video. Please try again later',
  });
