import { queryOptions, useQuery } from '@tanstack/react-query';
import { useRef, useState } from 'react';
import { Keyboard } from 'react-native';

import { communityApi } from '@/api';
import { useVoiceRecorder } from '@/components/audio/useVoiceRecorder';
import { useUnsaved } from '@/components/forms/guard';
import { cameraErrorText, errorText } from '@/components/pictures/cameraErrorText';
import { whilePicking } from '@/components/pictures/whilePicking';
import { pickPictures, pickVideo, shrinkPicture, takePhoto } from '@/platform/media';
import { microphone } from '@/platform/microphone';
import { isIoS } from '@/platform/os';
import { photoLibrary } from '@/platform/photoLibrary';
import { pickDocuments } from '@/platform/pickDocument';
import type { PickedFile, RecentItem } from '@/platform/types';
import { photoPlace, useLostPhoto } from '@/state/lostPhotos';
import { queryClient } from '@/state/queries';
import { showSnackbar } from '@/state/snackbar';

import { admit, mixRefusal, MOST_PHOTOS, type Offer } from './admission';
import type { Attachments } from './attachments';
import type { Mode } from './modes';

const LONGEST_SIDE = 5000;

const limitsQuery = queryOptions({
  queryKey: ['mediaUploadLimits'],
  queryFn: () =>
    communityApi.fetchMediaUploadValidations().then(
      ({ data }) => data,
      (reason: unknown) => {
        console.warn('media limit error');
        throw reason;
      },
    ),
});

type Host = {
  /** Names the post, so that a photo finds it again. */
  place: string;
  mode: Mode;
  attachments: Attachments;
  alert: (text: string) => void;
  /** Called after files were added, so the member can continue typing. */
  onPicked: () => void;
};

/** All pickers that attach files to a post. */
export function usePickers({ place, mode, attachments, alert, onPicked }: Host) {
  useQuery(limitsQuery);
  const [isPicking, setIsPicking] = useState(false);
  const isRunning = useRef(false);
  const [waitsForFiles, setWaitsForFiles] = useState(false);
  useUnsaved(waitsForFiles && 'uploading');

  const cannotRecord = () =>
    showSnackbar(isIoS ? 'Zove does not have permission to record voice message' : mode.cannotRecord);
  const recorder = useVoiceRecorder({
    onRecorded: (note) => attachments.add('audio', 'library', [{ ...note, name: 'audio.mp3', type: 'audio/mp3' }]),
    onFailed: cannotRecord,
  });

  /** Runs one picker at a time and blocks posting meanwhile: returning a large file can take seconds. */
  async function alone(pick: () => Promise<void>, textOf = errorText) {
    if (isRunning.current) return;
    isRunning.current = true;
    setIsPicking(true);
    await pick().catch((error: unknown) => alert(textOf(error)));
    isRunning.current = false;
    setIsPicking(false);
  }

  const waitFor = <Picked>(pick: () => Promise<Picked>) => whilePicking(pick, setWaitsForFiles);

  function take(offer: Offer) {
    if (!offer.files.length) return;
    const admitted = admit(offer, {
      mode,
      // Read from the cache: the limits may have loaded while the picker was open.
      limits: queryClient.getQueryData(limitsQuery.queryKey),
      keptCount: attachments.list.get().filter(({ source }) => source === 'kept').length,
    });
    if (admitted.alert) alert(admitted.alert);
    if (!admitted.files) return;
    attachments.add(offer.kind, offer.source, admitted.files);
    onPicked();
  }

  async function shoot() {
    const shot = await takePhoto('none', photoPlace(place));
    if (shot) await attach(shot);
  }

  async function attach(shot: PickedFile) {
    photoLibrary.save(shot.uri).catch(() => alert('Write permission error'));
    const isHuge = Math.max(shot.width, shot.height) > LONGEST_SIDE;
    attachments.add('image', 'camera', [isHuge ? await shrinkPicture(shot, undefined, LONGEST_SIDE, 1) : shot]);
    if (mode.writesAfterCamera) onPicked();
  }

  useLostPhoto(place, (photo) => void alone(() => attach(photo)));

  const tools = {
    camera: () => alone(shoot, cameraErrorText),
    photos: () =>
      alone(async () =>
        take({ kind: 'image', source: 'library', files: await waitFor(() => pickPictures(MOST_PHOTOS)) }),
      ),
    video: () =>
      alone(async () => {
        const video = await waitFor(pickVideo);
        if (video) take({ kind: 'video', source: 'library', files: [video] });
      }),
    documents: () =>
      alone(async () => take({ kind: 'document', source: 'library', files: await waitFor(pickDocuments) })),
    voice: () =>
      alone(async () => {
        Keyboard.dismiss();
        if ((await microphone.isAllowed()) || (await microphone.ask())) await recorder.start();
        else cannotRecord();
      }),
  };

  const addItems = (marked: RecentItem[]) =>
    alone(async () => {
      const refusal = mixRefusal(marked);
      if (refusal) return alert(refusal);
      const files = await waitFor(() => Promise.all(marked.map(({ fetchFile }) => fetchFile())));
      take({ kind: marked[0]?.isVideo ? 'video' : 'image', source: 'recent', files });
    });

  return { tools, addItems, recorder, waitsForFiles, isPicking: isPicking || recorder.isRecording };
}

export type Pickers = ReturnType<typeof usePickers>;
