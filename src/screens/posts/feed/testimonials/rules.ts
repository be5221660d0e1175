import type { Testimonial } from '@/api/community/testimonials';

/** Maximum number of testimonial cards. */
export const SHOWN = 10;

export function mediaOf({ media }: Testimonial) {
  const [first] = media ?? [];
  if (!first?.url) return undefined;
  const isMp4 = !!first.media_type?.includes('mp4') || first.url.includes('mp4');
  return { ...first, isMp4, isVideo: isMp4 || first.url.includes('mov') };
}

/** How much narrower than the window a card is. */
export function marginOf(testimonial: Testimonial, count: number) {
  if (count === 1) return 24;
  const media = mediaOf(testimonial);
  return media?.isMp4 || (media?.isVideo && testimonial.text) ? 40 : 85;
}

/** Index of the active page dot: first for the first card, last for the last, middle for all others. */
export function litDot(position: number, count: number) {
  if (position === 0) return 0;
  return position >= count - 1 ? Math.min(count, 3) - 1 : 1;
}

export const shortened = (text = '') => (text.length > 20 ? `${text.slice(0, 20)}...` : text);
