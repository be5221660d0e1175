import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

type Props = { when: boolean; style?: StyleProp<ViewStyle>; children: ReactNode };

/** Holds a form. While a save runs it is dimmed and takes no change, which would not be in what was sent. */
export const DisabledWhile = ({ when, style = styles.fill, children }: Props) => (
  <View pointerEvents={when ? 'none' : 'auto'} style={[style, when && styles.dimmed]}>
    {children}
  </View>
);

const styles = StyleSheet.create({ fill: { flex: 1 }, dimmed: { opacity: 0.5 } });
