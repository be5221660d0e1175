import { createContext, use } from 'react';
import { Pressable, type PressableProps, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { menuGestures } from '@/components/overlays/menuGestures';
import type { Message } from '@/platform/chat/client';
import { isIoS } from '@/platform/os';

import type { ChatTheme } from '../look/themes';

type Row = { message: Message; isOwn: boolean; theme: ChatTheme; openMenu: () => void };

export const RowContext = createContext<Row | undefined>(undefined);

/** Returns the context of the enclosing `MessageRow`. */
export function useRow() {
  const row = use(RowContext);
  if (!row) throw new Error('useRow needs a MessageRow around it');
  return row;
}

/** Long-press delay in milliseconds. */
export const HOLD = 350;

/** `FRAME`: a bubble's padding around pictures and cards. `INSET`: the extra padding around its text. */
export const FRAME = 4;
export const INSET = 8;

export const opensMenu = (openMenu: () => void) => menuGestures('Message options', openMenu);

/** The menu for screen readers only. With a long press, they would announce a text as a link. */
export function menuAction(openMenu: () => void) {
  const { accessibilityActions, onAccessibilityAction } = opensMenu(openMenu);
  return { accessibilityActions, onAccessibilityAction };
}

/** For a view around texts: VoiceOver reads them at once, and gets no actions of a `Text` (react-native 0.88.2). */
export const menuAround = (openMenu: () => void) => isIoS && { accessible: true, ...menuAction(openMenu) };

type Props = Omit<PressableProps, 'style'> & { style?: StyleProp<ViewStyle> };

/** A pressable inside a message. A long press opens the message menu, like on the rest of the bubble. */
export function RowButton({ style, ...rest }: Props) {
  const { openMenu } = useRow();
  return (
    <Pressable
      role="button"
      delayLongPress={HOLD}
      {...opensMenu(openMenu)}
      {...rest}
      style={({ pressed }) => [style, pressed && styles.pressed]}
    />
  );
}

const styles = StyleSheet.create({ pressed: { opacity: 0.7 } });
