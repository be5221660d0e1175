import { type ReactNode, Suspense } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { GestureRoot } from '@/platform/gestureRoot';
import { useSignal } from '@/state/signal';

import { Beneath, dialogSlot, sheetHost, WindowInsets } from './layers';
import { lazyLater } from './lazyLater';
import { CropHost } from './pictures/CropHost';

const ToastHost = lazyLater(() => import('./ToastHost'));

/** Where dialogs, sheets and top messages show, over whatever stands inside. Each brings its libraries along. */
export const Hosts = ({ children }: { children: ReactNode }) => (
  <GestureRoot style={styles.fill}>
    <WindowInsets value={useSafeAreaInsets()}>
      <Beneath>{children}</Beneath>
      {useSignal(sheetHost)}
      <CropHost />
      <dialogSlot.Slot />
    </WindowInsets>
    <Suspense>
      <ToastHost />
    </Suspense>
  </GestureRoot>
);

const styles = StyleSheet.create({ fill: { flex: 1 } });
