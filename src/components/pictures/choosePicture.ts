import { MB } from '@/lib/units';
import { pickPicture, shrinkPicture } from '@/platform/media';
import { isBrowser } from '@/platform/os';
import type { Cut, PickedFile } from '@/platform/types';

import { askForArea } from './cropping';
import type { Choice } from './uploader';

const TYPES = ['image/png', 'image/jpg', 'image/jpeg'];
const MOST_BYTES = 20 * MB;

/** Returns an error message if the image's type or size isn't allowed. An unknown size passes. */
export function refusalOf({ type, size = 0 }: Pick<PickedFile, 'type' | 'size'>) {
  if (!TYPES.includes(type)) return 'Only PNG, JPEG, JPG allowed';
  return size > MOST_BYTES ? 'Maximum 20mb file you can upload' : undefined;
}

/** Opens the image picker. Returns the file or a validation error; neither if cancelled. */
export async function choosePicture(cut: Cut, longestSide?: number, quality?: number): Promise<Choice> {
  const picked = await pickPicture(cut);
  if (!picked) return {};
  const refusal = refusalOf(picked);
  if (refusal) return { refusal };
  if (!isBrowser || cut === 'none') return { file: shrinkPicture(picked, undefined, longestSide, quality) };
  const area = await askForArea(picked, cut);
  return area ? { file: shrinkPicture(picked, area, longestSide, quality) } : {};
}
