import type { ReactNode, Ref } from 'react';
import {
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  type ViewInstance,
  type ViewStyle,
} from 'react-native';

import { palette } from '@/config/palette';

import { faded } from './disabled';

type Props = Omit<PressableProps, 'style' | 'children' | 'accessibilityRole' | 'accessibilityLabel' | 'aria-label'> & {
  ref?: Ref<ViewInstance>;
  /** For screen readers, which read it instead of the children. */
  label: string;
  /** Tints the background while pressed, as list rows do. By default the content fades. */
  highlight?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** Makes anything pressable, with press feedback and a target of at least 44 points. The default role is "button". */
export const Touchable = ({ label, role = 'button', highlight = false, style, ...rest }: Props) => (
  <Pressable
    role={role}
    aria-label={label}
    style={({ pressed }) => [
      styles.target,
      rest.disabled && faded,
      style,
      pressed && (highlight ? styles.tinted : styles.dimmed),
    ]}
    {...rest}
  />
);

const styles = StyleSheet.create({
  target: { minWidth: 44, minHeight: 44 },
  dimmed: { opacity: 0.6 },
  tinted: { backgroundColor: palette.itemSep },
});
