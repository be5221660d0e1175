import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { dialogSlot } from './layers';
import Libraries from './Libraries';

/** Draws its children over all screens and sheets. */
export const Portal = ({ children }: { children: ReactNode }) => (
  <dialogSlot.Fill>
    <View collapsable={false} style={styles.layer}>
      <Libraries>{children}</Libraries>
    </View>
  </dialogSlot.Fill>
);

const styles = StyleSheet.create({ layer: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' } });
