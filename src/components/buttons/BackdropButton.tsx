import type { ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';

type Props = { label: string; onPress: () => void; children?: ReactNode };

/** A button that fills the area behind other content. */
export const BackdropButton = ({ label, onPress, children }: Props) => (
  <Pressable
    role="button"
    aria-label={label}
    onPress={onPress}
    // Otherwise VoiceOver touches the middle, which the other content may cover.
    onAccessibilityTap={onPress}
    style={styles.area}
  >
    {children}
  </Pressable>
);

const styles = StyleSheet.create({
  area: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
