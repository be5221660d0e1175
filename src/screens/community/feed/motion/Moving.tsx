import { useIsFocused } from '@react-navigation/native';
import { Suspense } from 'react';
import { View } from 'react-native';

import { lazyLater } from '@/components/lazyLater';

import type { MovingProps } from './MovingView';

const MovingView = lazyLater(() => import('./MovingView'));

/** Moves without end. It stands still until the animation library is there, and while its screen is hidden. */
export function Moving(props: MovingProps) {
  const still = <View style={props.style}>{props.children}</View>;
  return useIsFocused() ? (
    <Suspense fallback={still}>
      <MovingView {...props} />
    </Suspense>
  ) : (
    still
  );
}
