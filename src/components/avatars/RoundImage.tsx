import type { ImageStyle } from 'expo-image';
import type { ReactNode } from 'react';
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
  /** Takes the image's place while it can't be loaded. */
  fallback?: ReactNode;
};

/** A round image. Keeps its size when there is no `uri`. */
export const RoundImage = ({ uri, dia = 25, showBorder = false, style, fallback }: Props) => (
  <Image
    source={uri ? { uri } : null}
    recyclingKey={uri}
    contentFit="cover"
    transition={150}
    fallback={fallback}
    style={[ring(dia, showBorder), style]}
  />
);
