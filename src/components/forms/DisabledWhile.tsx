import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

type Props = { when: boolean; style?: StyleProp<ViewStyle>; children: ReactNode };

/** Dims a form and blocks touches while it saves, since edits made then would be missing from the request. */
export const DisabledWhile = ({ when, style = styles.fill, children }: Props) => (
  <View collapsable={false} pointerEvents={when ? 'none' : 'auto'} style={[style, when && styles.dimmed]}>
    {children}
  </View>
);

const styles = StyleSheet.create({ fill: { flex: 1 }, dimmed: { opacity: 0.5 } });
