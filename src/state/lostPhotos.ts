// Android can end the app while the camera is open. The photo then waits for the screen that asked for it.
import { useEffect, useEffectEvent } from 'react';

import { HOUR } from '@/lib/units';
import { navigationRef, openByName } from '@/navigation/rootNavigation';
import { hasFile } from '@/platform/hasFile';
import { unfinishedPick } from '@/platform/openPicker';
import type { PickedFile } from '@/platform/types';

import { openKeptTexts } from './keptTexts';
import { showSnackbar } from './snackbar';

/** Who gets a photo: `key` names the post or the chat, `screen` is where it is written. */
type Place = { key: string; screen: string; params?: object };

const openPhotos = () => openKeptTexts('photos');

/** For `takePhoto`, on the screen that is in front. */
export function photoPlace(key: string): Place {
  const { name, params } = navigationRef.getCurrentRoute()!;
  return { key, screen: name, params };
}

/** Call it after the start. */
export async function returnLostPhoto() {
  const pick = await unfinishedPick();
  if (!pick || Date.now() - pick.at > HOUR) return;
  const { photo } = pick;
  const place = pick.place as Place | undefined;
  if (!place) return showSnackbar('Your phone closed the app meanwhile. Please pick the photo or video again.');
  // The camera was closed without a photo.
  if (!photo) return;
  openPhotos().keep(place.key, photo);
  showSnackbar('Your phone closed the app, but your photo is still here', {
    label: 'OPEN',
    onPress: () => openByName(place.screen, place.params),
  });
}

/** Gives `take` the photo that was taken for this place when the app ended. */
export function useLostPhoto(key: string, take: (photo: PickedFile) => void) {
  const accept = useEffectEvent(take);
  useEffect(() => {
    const photos = openPhotos();
    const photo = photos.all().get(key) as PickedFile | undefined;
    photos.keep(key, undefined);
    if (photo && hasFile(photo.uri)) accept(photo);
  }, [key]);
}
