import type { TestimonialMedia } from '@/api/community/testimonials';
import { navigate } from '@/navigation/rootNavigation';

export const openFullScreen = ({ url, thumbnail_url }: TestimonialMedia, currentTime?: number) =>
  navigate('VideoPostFS', { playURL: url, thumbnailUrl: thumbnail_url, currentTime });
