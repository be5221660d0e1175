import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { createSignal, useSignal } from '@/state/signal';

import { useBackKey } from './useBackKey';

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

/** Holds the screens, beneath every dialog and sheet. */
export const Beneath = ({ children }: { children: ReactNode }) => (
  <View style={styles.fill} aria-hidden={useSignal(openLayers) > 0}>
    {children}
  </View>
);

const styles = StyleSheet.create({ fill: { flex: 1 } });
