import type { Testimonial } from '@/api/community/testimonials';
import { truncate } from '@/lib/format/words';

/** What a card shows. A draft has it too. */
export type CardContent = Pick<Testimonial, 'text' | 'rating' | 'media' | 'user_obj'>;

/** The first media item. Its type decides whether it is a video; the URL only does if the type says nothing. */
export function mediaOf({ media }: CardContent) {
  const [first] = media ?? [];
  if (!first?.url) return undefined;
  const { url, media_type = '' } = first;
  const isMp4 = media_type.includes('mp4') || url.includes('mp4');
  const isVideo = media_type.startsWith('video') || (!media_type.startsWith('image') && (isMp4 || url.includes('mov')));
  return { ...first, isVideo, isMp4: isVideo && isMp4 };
}

/** How much narrower than the window a card is. `count` is the length of its list, if it is in one. */
export function marginOf(testimonial: CardContent, count?: number) {
  if (count === 1) return 24;
  const media = mediaOf(testimonial);
  return media?.isMp4 || (media?.isVideo && testimonial.text) ? 40 : 85;
}

export const shortened = (text = '') => truncate(text, 20);
