import { Suspense } from 'react';
import { View } from 'react-native';

import { lazyLater } from '@/components/lazyLater';

import type { MovingProps } from './MovingView';

const MovingView = lazyLater(() => import('./MovingView'));

/** Moves without end; it stands still until the animation library is there. */
export const Moving = (props: MovingProps) => (
  <Suspense fallback={<View style={props.style}>{props.children}</View>}>
    <MovingView {...props} />
  </Suspense>
);
