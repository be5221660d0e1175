import type { ImageStyle } from 'expo-image';
import type { StyleProp } from 'react-native';

import { Image } from '../pictures/Image';
import { ring } from './ring';

type Props = {
  uri?: string | null;
  /** The diameter, without the ring. */
  dia?: number;
  /** A gold ring marks paying members. */
  showBorder?: boolean;
  style?: StyleProp<ImageStyle>;
  onError?: () => void;
};

/** A round image. Keeps its size when there is no `uri`. */
export const RoundImage = ({ uri, dia = 25, showBorder = false, style, onError }: Props) => (
  <Image
    source={uri ? { uri } : null}
    recyclingKey={uri}
    contentFit="cover"
    transition={150}
    onError={onError}
    style={[ring(dia, showBorder), style]}
  />
);
