import { createContext, use } from 'react';
import { Pressable, type PressableProps, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { menuGestures } from '@/components/overlays/menuGestures';
import type { Message } from '@/platform/chat/client';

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
