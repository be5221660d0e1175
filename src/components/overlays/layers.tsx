import { createContext, type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import type { EdgeInsets } from 'react-native-safe-area-context';

import { createSignal, useSignal } from '@/lib/signal';

import { useBackKey } from '../useBackKey';
import { createSlot } from './slot';

export const dialogSlot = createSlot();

/** Set when the first sheet mounts. */
export const sheetHost = createSignal<ReactNode>(null);

const openLayers = createSignal(0);

/** Registers an overlay: the back button closes it, and the screens beneath are hidden from screen readers. */
export function useLayer(visible: boolean, onBack: () => void) {
  useBackKey(visible, onBack);
  useEffect(() => {
    if (!visible) return;
    openLayers.set(openLayers.get() + 1);
    return () => openLayers.set(openLayers.get() - 1);
  }, [visible]);
}

/** Safe area insets for overlays. Screens see none, because the app applies them once at the root. */
export const WindowInsets = createContext<EdgeInsets>({ top: 0, right: 0, bottom: 0, left: 0 });

/** Wraps the screens, and hides them from screen readers while an overlay is open. */
export const Beneath = ({ children }: { children: ReactNode }) => (
  <View collapsable={false} style={styles.fill} aria-hidden={useSignal(openLayers) > 0}>
    {children}
  </View>
);

const styles = StyleSheet.create({ fill: { flex: 1 } });
