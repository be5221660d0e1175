import { isPremium } from '../../actions/changePost';
import { openComments } from '../../actions/openComments';
import { type BodyProps, useMediaWidth } from '../card';
import { useKept, within } from '../place';
import { GallerySlider } from './GallerySlider';

export function GalleryPost({ item, isShare, fromComment, place }: BodyProps) {
  const [slide, setSlide] = useKept(within(place, 'slide'), 0);
  const width = useMediaWidth(isShare);
  const openPost = () => fromComment || openComments(item);

  if (!item.media?.length) return null;
  return (
    <GallerySlider
      pictures={item.media}
      width={width}
      slide={Math.min(slide, item.media.length - 1)}
      onSlide={setSlide}
      onPress={isPremium(item) ? openPost : undefined}
    />
  );
}
