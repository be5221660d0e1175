import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** Holds a form. While a save runs it is dimmed and takes no change, which would not be in what was sent. */
export const Locked = ({ when, children }: { when: boolean; children: ReactNode }) => (
  <View pointerEvents={when ? 'none' : 'auto'} style={[styles.fill, when && styles.dimmed]}>
    {children}
  </View>
);

const styles = StyleSheet.create({ fill: { flex: 1 }, dimmed: { opacity: 0.5 } });
