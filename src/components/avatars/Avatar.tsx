import { palette } from '@/config/palette';

import { RoundImage } from './RoundImage';
import { RoundView } from './RoundView';

type Props = {
  uri?: string | null;
  name?: string | null;
  size?: number;
  /** Font size of the initial. */
  fontSize?: number;
  showBorder?: boolean;
  /** Corner radius for an image that isn't round. */
  borderRadius?: number;
};

/** A member's or community's picture, or the initial of its name, or an empty grey disc. */
export function Avatar(props: Props) {
  const { uri, name, size = 40, fontSize = Math.round(size * 0.45), showBorder, borderRadius } = props;
  const char = [...(name?.trim() ?? '')][0];
  const initial = (
    <RoundView
      char={char ?? ' '}
      backgroundColor={char ? undefined : palette.silver}
      size={size}
      fontSize={fontSize}
      showBorder={showBorder}
    />
  );
  if (!uri) return initial;
  const corners = borderRadius !== undefined && { borderRadius };
  return <RoundImage uri={uri} dia={size} showBorder={showBorder} style={corners} fallback={initial} />;
}
