import { createContext, type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import type { EdgeInsets } from 'react-native-safe-area-context';

import { createSignal, useSignal } from '@/lib/signal';

import { createSlot } from './slot';
import { useBackKey } from '../useBackKey';

export const dialogSlot = createSlot();

/** The first sheet that opens puts it there. */
export const sheetHost = createSignal<ReactNode>(null);

const openLayers = createSignal(0);

/** For whatever lies over the screen: the back key closes it, and voice output keeps to it. */
export function useLayer(visible: boolean, onBack: () => void) {
  useBackKey(visible, onBack);
  useEffect(() => {
    if (!visible) return;
    openLayers.set(openLayers.get() + 1);
    return () => openLayers.set(openLayers.get() - 1);
  }, [visible]);
}

/** What a layer keeps clear of. Screens have no such edges: the app keeps them clear as a whole. */
export const WindowInsets = createContext<EdgeInsets>({ top: 0, right: 0, bottom: 0, left: 0 });

/** Holds the screens, beneath every dialog and sheet. */
export const Beneath = ({ children }: { children: ReactNode }) => (
  <View style={styles.fill} aria-hidden={useSignal(openLayers) > 0}>
    {children}
  </View>
);

const styles = StyleSheet.create({ fill: { flex: 1 } });
