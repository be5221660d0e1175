import { useState } from 'react';

import { accountApi, asPromise } from '@/api';
import type { CourseUpload } from '@/api/account/courses';
import { useVoiceRecorder } from '@/components/audio/useVoiceRecorder';
import { useUnsaved } from '@/components/forms/guard';
import type { FormPart } from '@/components/forms/useForm';
import type { Choice } from '@/components/pictures/uploader';
import { useUpload } from '@/components/pictures/useUpload';
import { debounce } from '@/lib/debounce';
import { deleteFile } from '@/platform/deleteFile';
import { pickPicture, pickSmallVideo, pickVideo, shrinkPicture } from '@/platform/media';
import { microphone } from '@/platform/microphone';
import { isIoS } from '@/platform/os';
import { pickAnyDocument } from '@/platform/pickDocument';
import type { LocalFile } from '@/platform/types';

import {
  addAudio,
  addFile,
  addImage,
  addVideo,
  type Attachments,
  type Change,
  checkPicked,
  type Kind,
  type PickedKind,
  remove,
} from './attachmentRules';
import type { Host } from './hosts';

const PICK_DEBOUNCE = 250;
const LONGEST_SIDE = 1000;
const KINDS: Kind[] = ['image', 'video', 'audio', 'file'];

const failureOf = (kind: Kind) => `Unable to upload ${kind}. Please try again later`;

async function sendVideo(form: FormData) {
  const reply = await asPromise<FormData, CourseUpload>(
    (body, done) => accountApi.uploadCourseVideo(body, undefined, undefined, done),
    form,
  );
  return reply.videourl ? reply : undefined;
}

async function sendFile(form: FormData) {
  const reply = await asPromise(accountApi.uploadLockedMessageFile, form);
  return reply.url ? reply : undefined;
}

/** Picks, records and uploads attachments for `AttachmentEditor`. The form owns the lists. */
export function useAttachments(host: Host, { values, change }: FormPart<{ attachments: Attachments }>) {
  const lists = values.attachments;
  const onChange = (update: Change) => change(({ attachments }) => ({ attachments: update(attachments) }));
  const { showMessage } = host;
  const [debounced] = useState(() => debounce(async (open: () => void) => open(), PICK_DEBOUNCE));

  async function choose<Picked extends LocalFile>(
    kind: PickedKind,
    picker: () => Promise<Picked | undefined>,
    prepare: (picked: Picked) => Choice['file'],
  ): Promise<Choice> {
    const isFull = lists[kind].length >= host.limit;
    const picked = isFull ? undefined : await picker().catch(() => undefined);
    const problem = isFull ? `Maximum ${host.limit} ${kind}s allowed!` : picked && checkPicked(kind, picked, isIoS);
    if (problem) showMessage(problem);
    return picked && !problem ? { file: prepare(picked) } : {};
  }

  const image = useUpload({
    choose: () =>
      choose(
        'image',
        () => pickPicture('none'),
        (picked) => shrinkPicture(picked, undefined, LONGEST_SIDE),
      ),
    send: async (form) => (await asPromise(accountApi.uploadLockedMessageImage, form)).picurl,
  });
  const video = useUpload({
    choose: () =>
      choose('video', host.shrinksVideos ? pickSmallVideo : pickVideo, (picked) => ({
        ...picked,
        name: 'upload.mp4',
        type: 'video/mp4',
      })),
    send: sendVideo,
  });
  const file = useUpload({ choose: () => choose('file', pickAnyDocument, (picked) => picked), send: sendFile });
  const audio = useUpload({
    send: async (form) => (await asPromise(accountApi.uploadLockedMessageAudio, form)).audiourl,
  });

  function discardRecording() {
    audio.cancel();
    if (audio.file) deleteFile(audio.file.uri);
  }
  const uploads = { image, video, audio: { ...audio, cancel: discardRecording }, file };

  const recorder = useVoiceRecorder({
    onRecorded: ({ uri, seconds }) =>
      audio.upload(
        (url) => {
          onChange(addAudio(url, host.sendsDuration ? seconds * 1000 : undefined));
          deleteFile(uri);
        },
        { uri, name: 'upload.mp4', type: 'audio/mp4' },
      ),
    onFailed(step) {
      const text = step === 'stop' ? failureOf('audio') : isIoS ? host.noPermission : host.startFailure;
      if (text) showMessage(text);
    },
  });

  async function withMicrophone(then: () => unknown) {
    const mayRecord = await microphone
      .isAllowed()
      .then((isAllowed) => isAllowed || microphone.ask())
      .catch(() => false);
    if (mayRecord) then();
    else showMessage(host.noPermission);
  }

  const pickers = {
    image: () => image.upload((url) => onChange(addImage(url))),
    video: () => video.upload((reply) => onChange(addVideo(reply))),
    file: () => file.upload((reply) => onChange(addFile(reply))),
  };
  const failed = KINDS.find((kind) => uploads[kind].hasFailed);
  useUnsaved((recorder.isRecording || !!failed) && 'edited');
  const running = Object.values(uploads).find(({ isUploading }) => isUploading);

  return {
    host,
    lists,
    recorder,
    pick: (kind: PickedKind) => debounced(pickers[kind]),
    /** Uploads an image that doesn't go into the list. */
    pickOtherImage: (onDone: (url: string) => void) => debounced(() => image.upload(onDone)),
    remove: (kind: Kind, index: number) => onChange(remove(kind, index)),
    record: () => void withMicrophone(recorder.start),
    explainRecording: () => void withMicrophone(() => showMessage('Keep holding mic button to record voice message')),
    running,
    /** Saving now would leave an attachment out. */
    isBusy: !!running,
    failed: failed && { ...uploads[failed], text: failureOf(failed) },
  };
}

export type Editor = ReturnType<typeof useAttachments>;
