import Ionicons from '@expo/vector-icons/Ionicons';
import { type ElementType, type RefObject, useRef, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View, type ViewInstance, type ViewStyle } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';

import { palette } from '@/config/palette';
import { hasBoxShadows } from '@/platform/os';

import { useLayer } from './layers';
import { Portal } from './Portal';

export type MenuOption = {
  /** Defaults to the app's main icon font. */
  iconFamily?: ElementType;
  name: string;
  title: string;
  /** Colour of the icon and title, instead of grey and black. */
  color?: string;
  submit: () => void;
};

type Props = {
  visible: boolean;
  onClose: () => void;
  /** The menu opens beside this view, towards the middle of the screen. */
  anchor: RefObject<ViewInstance | null>;
  options: MenuOption[];
};

function Overlay({ onClose, anchor, options }: Omit<Props, 'visible'>) {
  const screen = useRef<ViewInstance>(null);
  const [place, setPlace] = useState<ViewStyle>();

  // Overlay and anchor are both measured in window coordinates, so the window's origin cancels out.
  const findPlace = () =>
    screen.current?.measureInWindow((screenX, screenY, screenWidth, screenHeight) =>
      anchor.current?.measureInWindow((x, y, width, height) => {
        const [left, top] = [x - screenX, y - screenY];
        const [right, bottom] = [screenWidth - left - width, screenHeight - top - height];
        setPlace({
          ...(left > right ? { right: Math.max(8, right) } : { left: Math.max(8, left) }),
          ...(top > bottom ? { bottom: bottom + height } : { top: top + height }),
          maxHeight: Math.max(top, bottom) - 16,
        });
      }),
    );

  return (
    <View ref={screen} onLayout={findPlace} onAccessibilityEscape={onClose} style={StyleSheet.absoluteFill}>
      <Pressable testID="backdrop" accessible={false} onPress={onClose} style={StyleSheet.absoluteFill} />
      {place && (
        <Animated.View entering={FadeIn.duration(120)} style={[styles.card, place]}>
          <ScrollView role="menu" accessibilityViewIsModal>
            {options.map(({ iconFamily: Icon = Ionicons, name, title, color, submit }) => (
              <Pressable
                key={title}
                accessibilityRole="menuitem"
                accessibilityLabel={title}
                onPress={() => {
                  onClose();
                  submit();
                }}
                style={({ pressed }) => [styles.option, pressed && styles.pressed]}
              >
                <Icon name={name} size={20} color={color ?? palette.gray} />
                <Text style={[styles.title, !!color && { color }]}>{title}</Text>
              </Pressable>
            ))}
          </ScrollView>
        </Animated.View>
      )}
    </View>
  );
}

export function Menu({ visible, ...rest }: Props) {
  useLayer(visible, rest.onClose);
  return (
    visible && (
      <Portal>
        <Overlay {...rest} />
      </Portal>
    )
  );
}

const styles = StyleSheet.create({
  card: {
    position: 'absolute',
    minWidth: 160,
    maxWidth: '85%',
    borderRadius: 8,
    backgroundColor: palette.pureWhite,
    ...(hasBoxShadows ? { boxShadow: '0 4px 16px rgba(0, 0, 0, 0.25)' } : { elevation: 8 }),
    overflow: 'hidden',
  },
  option: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 48, paddingHorizontal: 16 },
  pressed: { backgroundColor: palette.itemSep },
  title: { fontSize: 16, color: palette.textBlack },
});
