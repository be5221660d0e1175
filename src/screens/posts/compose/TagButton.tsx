import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, View } from 'react-native';

import { Text } from '@/components/text/Text';
import { fontStyles } from '@/config/fonts';
import { palette } from '@/config/palette';
import { themeColors } from '@/config/theme';

import AddTagsBtmSheet from './AddTagsBtmSheet';
import type { Composer } from './useComposer';
import { useSheet } from '@/components/overlays/useSheet';

type Props = {
  composer: Composer;
  /** Label shown when no tag is selected. */
  empty?: string;
  inHeader?: boolean;
  onClosed?: () => void;
};

export function TagButton({ composer, empty = 'Add Tag', inHeader = false, onClosed }: Props) {
  const sheet = useSheet();
  const [first] = composer.tags;
  const tag = typeof first === 'string' ? { label: first, value: first } : first;
  const label = tag?.label || empty;
  const color = inHeader ? palette.pureWhite : themeColors.primary_color;
  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={label}
        accessibilityHint="Chooses the category"
        disabled={composer.isBusy}
        onPress={sheet.open}
        style={({ pressed }) => [styles.target, inHeader && styles.inHeader, pressed && styles.pressed]}
      >
        <View style={[styles.chip, { borderColor: color }]}>
          <Ionicons name={tag ? 'pricetag' : 'pricetag-outline'} size={14} color={color} />
          <Text numberOfLines={1} style={[styles.label, { color }]}>
            {label}
          </Text>
        </View>
      </Pressable>
      <AddTagsBtmSheet
        visible={sheet.visible}
        tags={tag}
        setTags={(chosen) => composer.setTags(chosen?.value ? [chosen] : [])}
        onDismiss={() => {
          sheet.close();
          onClosed?.();
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  target: { maxWidth: 128, minHeight: 44, justifyContent: 'center' },
  inHeader: { marginRight: 12 },
  pressed: { opacity: 0.6 },
  chip: {
    minHeight: 32,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 16,
  },
  label: { ...fontStyles.CircularStdMedium, flexShrink: 1, fontSize: 13 },
});
