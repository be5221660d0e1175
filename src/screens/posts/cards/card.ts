import type { Activity } from '@/api/records';
import { useWindowHeight, useWindowWidth } from '@/components/sizes';

export type CardProps = {
  item: Activity;
  /** The card is nested in a re-share. */
  isShare?: boolean;
  noFooter?: boolean;
  no3Dot?: boolean;
  /** The card is at the top of the comments screen. */
  fromComment?: boolean;
};

/** Props of a card's body, which is rendered between its text and its footer. */
export type BodyProps = Pick<CardProps, 'item' | 'isShare' | 'fromComment'> & {
  /** Unique key of this card, even among cards of the same post. */
  place: string;
};

/** Pictures and videos span the screen, or the frame of a re-share. */
export const useMediaWidth = (isShare = false) => useWindowWidth() - (isShare ? 34 : 0);

export const useMostMediaHeight = () => useWindowHeight() * 0.7;

/** Height at which media of this width is not cropped. Undefined if the aspect ratio is unknown. */
export function wholeHeight(boxWidth: number, aspectRatio: number | string | undefined) {
  const ratio = Number(aspectRatio);
  return ratio > 0 && Number.isFinite(ratio) ? boxWidth / ratio : undefined;
}
