// eslint-disable-next-line no-restricted-imports
import { Image as ExpoImage, type ImageProps } from 'expo-image';

/** A cached image. Screen readers skip it as decoration unless it has an `accessibilityLabel`. */
export const Image = ({ accessibilityLabel = '', ...rest }: ImageProps) => (
  <ExpoImage accessible={!!accessibilityLabel} accessibilityLabel={accessibilityLabel} {...rest} />
);
