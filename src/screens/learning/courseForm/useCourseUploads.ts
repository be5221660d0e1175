import { accountApi, type ApiResult } from '@/api';
import type { CourseUpload } from '@/api/account/courses';
import type { Choice } from '@/components/pictures/uploader';
import { useUpload } from '@/components/pictures/useUpload';
import { pickPicture, pickVideo, shrinkPicture } from '@/platform/media';
import { isBrowser, isIoS } from '@/platform/os';
import { pickDocument } from '@/platform/pickDocument';
import type { LocalFile } from '@/platform/types';
import { showSnackbar } from '@/state/snackbar';

import { type CourseForm, type FormLesson, withLesson } from './courseForm';
import { DOCUMENT_TYPES, namedForUpload, sizeRefusal } from './uploadRules';

type Uploaded = CourseUpload & { fileName: string };

export const sendTo = (endpoint: typeof accountApi.uploadCourseFile) => async (form: FormData, file: LocalFile) => {
  const result = await new Promise<ApiResult<CourseUpload>>((done) => endpoint(form, undefined, undefined, done));
  if (result.status !== 200) throw result;
  return result.data.videourl ? { ...result.data, fileName: file.name } : undefined;
};

/** Picks and uploads the form's files. `onUploaded` gets the change to make to the form as it is by then. */
export function useCourseUploads(isNew: boolean, onUploaded: (change: (form: CourseForm) => CourseForm) => void) {
  const named = (file: LocalFile) => ({ ...file, ...namedForUpload(file, isNew) });
  const failure = 'Error occurred while uploading file, please try again';

  async function chooseVideo(): Promise<Choice> {
    const video = await pickVideo();
    const refusal = sizeRefusal(video?.size, isIoS);
    return refusal ? { refusal } : { file: video && named(video) };
  }

  async function chooseCover(): Promise<Choice> {
    const picture = await pickPicture('none');
    const refusal = sizeRefusal(picture?.size, isIoS);
    if (!picture || refusal) return { refusal };
    return { file: isBrowser ? named(picture) : shrinkPicture(picture, undefined, 1000) };
  }

  async function chooseDocument(): Promise<Choice> {
    const file = await pickDocument(DOCUMENT_TYPES);
    return { file: file && named(file) };
  }

  const video = useUpload({ choose: chooseVideo, send: sendTo(accountApi.uploadCourseVideo), failure });
  const cover = useUpload({ choose: chooseCover, send: sendTo(accountApi.uploadCourseFile), failure });
  const attachment = useUpload({ choose: chooseDocument, send: sendTo(accountApi.uploadCourseFile), failure });

  const start = ({ upload }: typeof video, change: (form: CourseForm, uploaded: Uploaded) => CourseForm) =>
    upload((uploaded) => {
      onUploaded((form) => change(form, uploaded));
      showSnackbar('File uploaded successfully!');
    });

  return {
    running: [video, cover, attachment].find(({ isUploading }) => isUploading),
    uploadTrailer: () =>
      start(video, (form, { videourl: url, imageUrl = null, duration }) => ({
        ...form,
        introUrl: { url, imageUrl, duration, type: 'intro_video' },
      })),
    uploadCover: () =>
      start(cover, (form, { videourl }) => ({ ...form, introUrl: { imageUrl: videourl, type: 'intro_cover' } })),
    uploadLessonVideo: (key: FormLesson['key']) =>
      start(video, (form, { videourl: videoUrl, imageUrl = null, duration }) =>
        withLesson(form, key, { videoUrl, imageUrl, duration }),
      ),
    uploadLessonFile: (key: FormLesson['key']) =>
      start(attachment, (form, { videourl: fileUrl, fileName }) => withLesson(form, key, { fileUrl, fileName })),
  };
}
