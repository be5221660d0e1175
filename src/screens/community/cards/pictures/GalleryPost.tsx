import { setInCommentsScreen } from '@/state/feed';
import { navigate } from '@/state/navigation/rootNavigation';
import { store } from '@/state/store';

import { isPremium } from '../../posts/changePost';
import { type BodyProps, mediaWidth } from '../card';
import { useKept, within } from '../place';
import { GallerySlider } from './GallerySlider';

export function GalleryPost({ item, isShare, fromComment, place }: BodyProps) {
  const [slide, setSlide] = useKept(within(place, 'slide'), 0);

  function openPost() {
    if (fromComment) return;
    store.dispatch(setInCommentsScreen(true));
    navigate('CommentsScreen', { currentItem: item });
  }

  if (!item.media?.length) return null;
  return (
    <GallerySlider
      pictures={item.media}
      width={mediaWidth(isShare)}
      slide={Math.min(slide, item.media.length - 1)}
      onSlide={setSlide}
      onPress={isPremium(item) ? openPost : undefined}
    />
  );
}
