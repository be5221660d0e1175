import type { Activity } from '@/api/records';
import { height, width } from '@/components/sizes';

export type CardProps = {
  item: Activity;
  /** It stands inside a re-share. */
  isShare?: boolean;
  noFooter?: boolean;
  no3Dot?: boolean;
  /** It heads the comments screen. */
  fromComment?: boolean;
};

/** Of what a kind of card shows between its text and its footer. */
export type BodyProps = Pick<CardProps, 'item' | 'isShare' | 'fromComment'> & {
  /** Tells this card from all others, those of the same post too. */
  place: string;
};

/** Pictures and videos reach from edge to edge, in a re-share to its frame. */
export const mediaWidth = (isShare = false) => (isShare ? width - 34 : width);

export const MOST_MEDIA_HEIGHT = height * 0.7;

/** The height at which a picture or video of this width shows whole, where its shape is known. */
export function wholeHeight(boxWidth: number, aspectRatio: number | string | undefined) {
  const ratio = Number(aspectRatio);
  return ratio > 0 && Number.isFinite(ratio) ? boxWidth / ratio : undefined;
}
