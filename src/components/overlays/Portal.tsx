import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { dialogSlot } from './layers';

/** Renders its children above all screens and sheets. */
export const Portal = ({ children }: { children: ReactNode }) => (
  <dialogSlot.Fill>
    <View collapsable={false} style={styles.layer}>
      {children}
    </View>
  </dialogSlot.Fill>
);

const styles = StyleSheet.create({ layer: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' } });
