import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useSignal } from '@/lib/signal';
import { GestureRoot } from '@/platform/gestureRoot';

import { ConfirmHost } from '../dialogs/useConfirm';
import { ToastHost } from '../messages/ToastHost';
import { CropHost } from '../pictures/CropHost';
import { Beneath, dialogSlot, sheetHost, WindowInsets } from './layers';

/** Renders dialogs, sheets and toasts above its children. */
export const Hosts = ({ children }: { children: ReactNode }) => (
  <GestureRoot style={styles.fill}>
    <WindowInsets value={useSafeAreaInsets()}>
      <Beneath>{children}</Beneath>
      {useSignal(sheetHost)}
      <CropHost />
      <ConfirmHost />
      <dialogSlot.Slot />
    </WindowInsets>
    <ToastHost />
  </GestureRoot>
);

const styles = StyleSheet.create({ fill: { flex: 1 } });
