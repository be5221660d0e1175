import type { ProfileIntro } from '@/api/account/profile';
import type { UserSettingsResponse } from '@/api/account/settings';

/** `imgid` can repeat after a removal; `id` is unique. */
export type Picture = { id: number; uri: string; imgid: string | number };

/** An intro is either pictures or a video. The unselected one is kept until the screen closes. */
export type Intro = { type: ProfileIntro['type']; pictures: Picture[]; video: string | null };

export function readIntro({ intro_flag, intro_obj }: UserSettingsResponse): Intro {
  const none: Intro = { type: 'images', pictures: [], video: null };
  if (!intro_flag || !intro_obj) return none;
  if (intro_obj.introType === 'video') return { ...none, type: 'video', video: intro_obj.introObj || null };
  const pictures = (intro_obj.introObj ?? []).map(({ uri, url, imgid }, id) => ({ id, uri: url || uri, imgid }));
  return { ...none, pictures };
}

export const addPicture = (pictures: Picture[], uri: string): Picture[] => [
  ...pictures,
  { id: (pictures.at(-1)?.id ?? 0) + 1, uri, imgid: pictures.length + 1 },
];

export const introBody = ({ type, pictures, video }: Intro): ProfileIntro =>
  type === 'video' ? { type, video } : { type, imagesArray: pictures.map(({ uri, imgid }) => ({ uri, imgid })) };
