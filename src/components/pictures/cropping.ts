import { clamp } from '@/lib/clamp';
import { createSignal } from '@/lib/signal';
import type { Area, Cut, PickedFile } from '@/platform/types';

type Question = { picture: PickedFile; isRound: boolean; answer: (area?: Area) => void };

export const cropping = createSignal<Question | undefined>(undefined);

/** Opens the crop screen. Resolves to the chosen area, or undefined if cancelled. */
export const askForArea = (picture: PickedFile, cut: Cut) =>
  new Promise<Area | undefined>((resolve) =>
    cropping.set({
      picture,
      isRound: cut === 'round',
      answer(area) {
        cropping.set(undefined);
        resolve(area);
      },
    }),
  );

type Size = { width: number; height: number };
type Place = { x: number; y: number; zoom: number };

/** Screen points per image pixel when the image's shorter side fills the frame. */
const scaleOf = ({ width, height }: Size, frame: number) => frame / Math.min(width, height);

export const MOST_ZOOM = 5;

/** Clamps position and zoom so that the image always covers the frame. */
export function holdInFrame(picture: Size, frame: number, { x, y, zoom }: Place): Place {
  const kept = clamp(zoom, 1, MOST_ZOOM);
  const scale = scaleOf(picture, frame) * kept;
  return {
    x: clamp(x, frame - picture.width * scale, 0),
    y: clamp(y, frame - picture.height * scale, 0),
    zoom: kept,
  };
}

/** Zooms about the middle of the frame. */
export function zoomTo(picture: Size, frame: number, { x, y, zoom }: Place, next: number) {
  const factor = clamp(next, 1, MOST_ZOOM) / zoom;
  const keep = (offset: number) => frame / 2 - (frame / 2 - offset) * factor;
  return holdInFrame(picture, frame, { x: keep(x), y: keep(y), zoom: zoom * factor });
}

/** The part of the picture inside the frame. */
export function areaIn(picture: Size, frame: number, { x, y, zoom }: Place): Area {
  const scale = scaleOf(picture, frame) * zoom;
  const side = Math.max(1, Math.floor(Math.min(frame / scale, picture.width, picture.height)));
  const from = (offset: number, length: number) => clamp(Math.round(-offset / scale), 0, length - side);
  return { originX: from(x, picture.width), originY: from(y, picture.height), width: side, height: side };
}

/** The initial position: centred and scaled to cover the frame. */
export function startPlace({ width, height }: Size, frame: number): Place {
  const scale = scaleOf({ width, height }, frame);
  return { x: (frame - width * scale) / 2, y: (frame - height * scale) / 2, zoom: 1 };
}

export const shownSize = ({ width, height }: Size, frame: number, zoom: number) => {
  const scale = scaleOf({ width, height }, frame) * zoom;
  return { width: width * scale, height: height * scale };
};
