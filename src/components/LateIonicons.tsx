import { type ComponentProps, Suspense } from 'react';
import { Text } from 'react-native';

import { lazyLater } from './lazyLater';

const Ionicons = lazyLater(() => import('@expo/vector-icons/build/Ionicons'));

/**
 * Metro gives the browser this in place of the icon family. There an icon waits for its font anyway,
 * so the table of its letters can come after the first post too.
 */
export default function LateIonicons(props: ComponentProps<typeof Ionicons>) {
  const { size = 12, style } = props;
  return (
    <Suspense fallback={<Text style={[{ width: size, height: size }, style]} />}>
      <Ionicons {...props} />
    </Suspense>
  );
}
